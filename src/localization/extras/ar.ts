import type english from './en';

export default {
  color_blue: "أزرق",
  color_green: "أخضر",
  color_orange: "برتقالي",
  color_pink: "وردي",
  color_purple: "بنفسجي",
  color_red: "أحمر",
  color_yellow: "أصفر",
  sticker_Checkmark: "علامة صح",
  sticker_Clock: "منبه",
  sticker_Done: "مئة نقطة",
  sticker_Edit: "قلم رصاص",
  sticker_Flame: "شعلة",
  sticker_Love: "قلب",
  sticker_Ok: "إشارة الموافقة",
  sticker_Question: "علامة استفهام",
  sticker_Rocket: "صاروخ",
  sticker_Smiley: "وجه مبتسم",
  sticker_Star: "نجمة",
  sticker_Think: "وجه يفكر",
  sticker_Wow: "وجه منبهر",
} satisfies typeof english;
