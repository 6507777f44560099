import type english from './en';

export default {
  color_blue: "Bleu",
  color_green: "Vert",
  color_orange: "Orange",
  color_pink: "Rose",
  color_purple: "Violet",
  color_red: "Rouge",
  color_yellow: "Jaune",
  sticker_Checkmark: "Coche",
  sticker_Clock: "Réveil",
  sticker_Done: "Cent points",
  sticker_Edit: "Crayon",
  sticker_Flame: "Flamme",
  sticker_Love: "Cœur",
  sticker_Ok: "Signe OK",
  sticker_Question: "Point d’interrogation",
  sticker_Rocket: "Fusée",
  sticker_Smiley: "Visage souriant",
  sticker_Star: "Étoile",
  sticker_Think: "Visage pensif",
  sticker_Wow: "Visage émerveillé",
} satisfies typeof english;
