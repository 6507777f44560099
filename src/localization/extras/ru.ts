import type english from './en';

export default {
  color_blue: "Синий",
  color_green: "Зеленый",
  color_orange: "Оранжевый",
  color_pink: "Розовый",
  color_purple: "Фиолетовый",
  color_red: "Красный",
  color_yellow: "Желтый",
  sticker_Checkmark: "Галочка",
  sticker_Clock: "Будильник",
  sticker_Done: "Сто баллов",
  sticker_Edit: "Карандаш",
  sticker_Flame: "Огонь",
  sticker_Love: "Сердце",
  sticker_Ok: "Жест «окей»",
  sticker_Question: "Вопросительный знак",
  sticker_Rocket: "Ракета",
  sticker_Smiley: "Улыбка",
  sticker_Star: "Звезда",
  sticker_Think: "Задумчивое лицо",
  sticker_Wow: "Восторг",
} satisfies typeof english;
