import type english from './en';

export default {
  color_blue: "Mavi",
  color_green: "Yeşil",
  color_orange: "Turuncu",
  color_pink: "Pembe",
  color_purple: "Mor",
  color_red: "Kırmızı",
  color_yellow: "Sarı",
  sticker_Checkmark: "Onay işareti",
  sticker_Clock: "Çalar saat",
  sticker_Done: "Yüz puan",
  sticker_Edit: "Kalem",
  sticker_Flame: "Alev",
  sticker_Love: "Kalp",
  sticker_Ok: "Tamam işareti",
  sticker_Question: "Soru işareti",
  sticker_Rocket: "Roket",
  sticker_Smiley: "Gülen yüz",
  sticker_Star: "Yıldız",
  sticker_Think: "Düşünen yüz",
  sticker_Wow: "Hayran yüz",
} satisfies typeof english;
