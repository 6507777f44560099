/** What screen readers call controls that show only an icon. */
export const controlNames = {
  en: { back: 'Back', close: 'Close', showPassword: 'Show password', hidePassword: 'Hide password' },
  tr: { back: 'Geri', close: 'Kapat', showPassword: 'Şifreyi göster', hidePassword: 'Şifreyi gizle' },
  ar: { back: 'رجوع', close: 'إغلاق', showPassword: 'إظهار كلمة المرور', hidePassword: 'إخفاء كلمة المرور' },
  es: {
    back: 'Atrás',
    close: 'Cerrar',
    showPassword: 'Mostrar contraseña',
    hidePassword: 'Ocultar contraseña',
  },
  fr: {
    back: 'Retour',
    close: 'Fermer',
    showPassword: 'Afficher le mot de passe',
    hidePassword: 'Masquer le mot de passe',
  },
  pt: { back: 'Voltar', close: 'Fechar', showPassword: 'Mostrar senha', hidePassword: 'Ocultar senha' },
  ru: { back: 'Назад', close: 'Закрыть', showPassword: 'Показать пароль', hidePassword: 'Скрыть пароль' },
  he: { back: 'חזרה', close: 'סגירה', showPassword: 'הצגת הסיסמה', hidePassword: 'הסתרת הסיסמה' },
  ja: {
    back: '戻る',
    close: '閉じる',
    showPassword: 'パスワードを表示',
    hidePassword: 'パスワードを非表示',
  },
  de: {
    back: 'Zurück',
    close: 'Schließen',
    showPassword: 'Passwort anzeigen',
    hidePassword: 'Passwort verbergen',
  },
  id: {
    back: 'Kembali',
    close: 'Tutup',
    showPassword: 'Tampilkan kata sandi',
    hidePassword: 'Sembunyikan kata sandi',
  },
  it: {
    back: 'Indietro',
    close: 'Chiudi',
    showPassword: 'Mostra password',
    hidePassword: 'Nascondi password',
  },
};
