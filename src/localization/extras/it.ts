import type english from './en';

export default {
  color_blue: "Blu",
  color_green: "Verde",
  color_orange: "Arancione",
  color_pink: "Rosa",
  color_purple: "Viola",
  color_red: "Rosso",
  color_yellow: "Giallo",
  sticker_Checkmark: "Segno di spunta",
  sticker_Clock: "Sveglia",
  sticker_Done: "Cento punti",
  sticker_Edit: "Matita",
  sticker_Flame: "Fiamma",
  sticker_Love: "Cuore",
  sticker_Ok: "Segno OK",
  sticker_Question: "Punto interrogativo",
  sticker_Rocket: "Razzo",
  sticker_Smiley: "Faccina sorridente",
  sticker_Star: "Stella",
  sticker_Think: "Faccina pensierosa",
  sticker_Wow: "Faccina entusiasta",
} satisfies typeof english;
