import type english from './en';

export default {
  control_back: "Indietro",
  control_close: "Chiudi",
  control_hidePassword: "Nascondi password",
  control_loading: "Caricamento",
  control_showPassword: "Mostra password",
} satisfies typeof english;
