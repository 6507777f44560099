const TRACKING_TEXTS = {
  en: 'This helps us measure which ads bring people to Orlenta.',
  ar: 'يساعدنا ذلك على معرفة الإعلانات التي تجلب المستخدمين إلى Orlenta.',
  de: 'So können wir messen, welche Anzeigen Menschen zu Orlenta führen.',
  es: 'Esto nos ayuda a medir qué anuncios traen personas a Orlenta.',
  fr: 'Cela nous aide à mesurer quelles publicités font découvrir Orlenta.',
  he: 'כך נוכל למדוד אילו מודעות מביאות אנשים אל Orlenta.',
  id: 'Ini membantu kami mengukur iklan mana yang membawa orang ke Orlenta.',
  it: 'Questo ci aiuta a misurare quali annunci portano le persone su Orlenta.',
  ja: 'どの広告からOrlentaをご利用いただいたかを測定するために使用します。',
  pt: 'Isso nos ajuda a medir quais anúncios trazem pessoas ao Orlenta.',
  ru: 'Это поможет нам понять, какая реклама приводит людей в Orlenta.',
  tr: 'Bu, hangi reklamların insanları Orlenta ile tanıştırdığını ölçmemize yardımcı olur.',
};

/**
 * The tracking question on iOS and the advertising id on Android.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = () => ({
  plugins: [['expo-tracking-transparency', { userTrackingPermission: TRACKING_TEXTS.en }]],
  permissionTexts: { NSUserTrackingUsageDescription: TRACKING_TEXTS },
});
