import type english from './en';

export default {
  color_blue: "青",
  color_green: "緑",
  color_orange: "オレンジ",
  color_pink: "ピンク",
  color_purple: "紫",
  color_red: "赤",
  color_yellow: "黄",
  sticker_Checkmark: "チェックマーク",
  sticker_Clock: "目覚まし時計",
  sticker_Done: "100点",
  sticker_Edit: "鉛筆",
  sticker_Flame: "炎",
  sticker_Love: "ハート",
  sticker_Ok: "OKサイン",
  sticker_Question: "はてなマーク",
  sticker_Rocket: "ロケット",
  sticker_Smiley: "笑顔",
  sticker_Star: "星",
  sticker_Think: "考える顔",
  sticker_Wow: "目を輝かせた顔",
} satisfies typeof english;
