import type english from './en';

export default {
  color_blue: "Azul",
  color_green: "Verde",
  color_orange: "Laranja",
  color_pink: "Rosa",
  color_purple: "Roxo",
  color_red: "Vermelho",
  color_yellow: "Amarelo",
  sticker_Checkmark: "Marca de seleção",
  sticker_Clock: "Despertador",
  sticker_Done: "Cem pontos",
  sticker_Edit: "Lápis",
  sticker_Flame: "Chama",
  sticker_Love: "Coração",
  sticker_Ok: "Sinal de OK",
  sticker_Question: "Ponto de interrogação",
  sticker_Rocket: "Foguete",
  sticker_Smiley: "Rosto sorridente",
  sticker_Star: "Estrela",
  sticker_Think: "Rosto pensativo",
  sticker_Wow: "Rosto maravilhado",
} satisfies typeof english;
