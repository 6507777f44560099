import type english from './en';

export default {
  control_back: "חזרה",
  control_close: "סגירה",
  control_hidePassword: "הסתרת הסיסמה",
  control_loading: "טעינה",
  control_showPassword: "הצגת הסיסמה",
} satisfies typeof english;
