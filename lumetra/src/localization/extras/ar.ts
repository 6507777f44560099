import type english from './en';

export default {
  control_back: "رجوع",
  control_close: "إغلاق",
  control_expand: "توسيع",
  control_hidePassword: "إخفاء كلمة المرور",
  control_loading: "جارٍ التحميل",
  control_progress: "التقدم",
  control_settings: "الإعدادات",
  control_showPassword: "إظهار كلمة المرور",
  field_emailInvalid: "عنوان البريد الإلكتروني هذا غير صالح.",
  field_passwordTooShort: "كلمة المرور هذه قصيرة جدًا.",
  story_loadFailed: "تعذّر تحميل القصص.",
  story_nextPage: "الصفحة التالية",
  story_previousPage: "الصفحة السابقة",
  story_retry: "حاول مرة أخرى",
} satisfies typeof english;
