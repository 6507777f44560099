import type english from './en';

export default {
  color_blue: "Blau",
  color_green: "Grün",
  color_orange: "Orange",
  color_pink: "Rosa",
  color_purple: "Lila",
  color_red: "Rot",
  color_yellow: "Gelb",
  sticker_Checkmark: "Häkchen",
  sticker_Clock: "Wecker",
  sticker_Done: "Hundert Punkte",
  sticker_Edit: "Bleistift",
  sticker_Flame: "Flamme",
  sticker_Love: "Herz",
  sticker_Ok: "OK-Zeichen",
  sticker_Question: "Fragezeichen",
  sticker_Rocket: "Rakete",
  sticker_Smiley: "Lächelndes Gesicht",
  sticker_Star: "Stern",
  sticker_Think: "Nachdenkliches Gesicht",
  sticker_Wow: "Begeistertes Gesicht",
} satisfies typeof english;
