import type english from './en';

export default {
  control_back: "Geri",
  control_close: "Kapat",
  control_hidePassword: "Şifreyi gizle",
  control_loading: "Yükleniyor",
  control_showPassword: "Şifreyi göster",
} satisfies typeof english;
