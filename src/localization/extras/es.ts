import type english from './en';

export default {
  color_blue: "Azul",
  color_green: "Verde",
  color_orange: "Naranja",
  color_pink: "Rosa",
  color_purple: "Morado",
  color_red: "Rojo",
  color_yellow: "Amarillo",
  sticker_Checkmark: "Marca de verificación",
  sticker_Clock: "Despertador",
  sticker_Done: "Cien puntos",
  sticker_Edit: "Lápiz",
  sticker_Flame: "Llama",
  sticker_Love: "Corazón",
  sticker_Ok: "Señal de OK",
  sticker_Question: "Signo de interrogación",
  sticker_Rocket: "Cohete",
  sticker_Smiley: "Cara sonriente",
  sticker_Star: "Estrella",
  sticker_Think: "Cara pensativa",
  sticker_Wow: "Cara de asombro",
} satisfies typeof english;
