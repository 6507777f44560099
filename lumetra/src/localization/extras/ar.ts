import type english from './en';

export default {
  control_back: "رجوع",
  control_close: "إغلاق",
  control_hidePassword: "إخفاء كلمة المرور",
  control_loading: "جارٍ التحميل",
  control_showPassword: "إظهار كلمة المرور",
} satisfies typeof english;
