import type english from './en';

export default {
  control_back: "Indietro",
  control_close: "Chiudi",
  control_expand: "Espandi",
  control_hidePassword: "Nascondi password",
  control_loading: "Caricamento",
  control_progress: "Avanzamento",
  control_settings: "Impostazioni",
  control_showPassword: "Mostra password",
  field_emailInvalid: "Questo indirizzo email non è valido.",
  field_passwordTooShort: "Questa password è troppo corta.",
  story_loadFailed: "Impossibile caricare le storie.",
  story_nextPage: "Pagina successiva",
  story_previousPage: "Pagina precedente",
  story_retry: "Riprova",
} satisfies typeof english;
