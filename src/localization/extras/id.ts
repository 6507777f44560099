import type english from './en';

export default {
  color_blue: "Biru",
  color_green: "Hijau",
  color_orange: "Oranye",
  color_pink: "Merah muda",
  color_purple: "Ungu",
  color_red: "Merah",
  color_yellow: "Kuning",
  sticker_Checkmark: "Tanda centang",
  sticker_Clock: "Jam beker",
  sticker_Done: "Nilai seratus",
  sticker_Edit: "Pensil",
  sticker_Flame: "Api",
  sticker_Love: "Hati",
  sticker_Ok: "Isyarat oke",
  sticker_Question: "Tanda tanya",
  sticker_Rocket: "Roket",
  sticker_Smiley: "Wajah tersenyum",
  sticker_Star: "Bintang",
  sticker_Think: "Wajah berpikir",
  sticker_Wow: "Wajah kagum",
} satisfies typeof english;
