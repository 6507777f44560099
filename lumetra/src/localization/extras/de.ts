import type english from './en';

export default {
  control_back: "Zurück",
  control_close: "Schließen",
  control_hidePassword: "Passwort verbergen",
  control_loading: "Wird geladen",
  control_showPassword: "Passwort anzeigen",
} satisfies typeof english;
