const { default: plist } = require('@expo/plist');

const withAndroidTexts = require('../withAndroidTexts');
const withWidgetTarget = require('../withWidgetTarget');

/** The app finds both widgets by this name. */
const name = 'HabitTrackerWidget';

const TITLES = {
  ar: 'عادات اليوم',
  de: 'Heutige Gewohnheiten',
  en: "Today's Habits",
  es: 'Hábitos de hoy',
  fr: 'Habitudes du jour',
  he: 'ההרגלים של היום',
  id: 'Kebiasaan hari ini',
  it: 'Abitudini di oggi',
  ja: '今日の習慣',
  pt: 'Hábitos de hoje',
  ru: 'Привычки на сегодня',
  tr: 'Bugünün alışkanlıkları',
};

const DESCRIPTIONS = {
  ar: 'تابع عاداتك اليومية',
  de: 'Behalte deine täglichen Gewohnheiten im Blick',
  en: 'Track your daily habits',
  es: 'Sigue tus hábitos diarios',
  fr: 'Suis tes habitudes quotidiennes',
  he: 'מעקב אחר ההרגלים היומיים שלך',
  id: 'Pantau kebiasaan harianmu',
  it: 'Tieni d’occhio le tue abitudini quotidiane',
  ja: '毎日の習慣をチェック',
  pt: 'Acompanhe seus hábitos diários',
  ru: 'Следите за ежедневными привычками',
  tr: 'Günlük alışkanlıklarını takip et',
};

const androidWidget = {
  name,
  label: '@string/widget_title',
  description: '@string/widget_description',
  minWidth: '180dp',
  minHeight: '110dp',
  targetCellWidth: 4,
  targetCellHeight: 2,
  resizeMode: 'horizontal|vertical',
  // The shortest period that Android allows. After midnight, the habits of the day before go with it.
  updatePeriodMillis: 30 * 60_000,
};

const iosWidget = {
  name,
  // The keys of the translations.
  displayName: TITLES.en,
  description: DESCRIPTIONS.en,
  ios: { supportedFamilies: ['systemSmall', 'systemMedium', 'systemLarge'] },
};

const iosTexts = Object.fromEntries(
  Object.keys(TITLES).map((language) => [
    `${language}.lproj/Localizable.strings`,
    [TITLES, DESCRIPTIONS].map((texts) => `"${texts.en}" = "${texts[language]}";\n`).join(''),
  ]),
);

/** The widget reads what the app shares with it, and contains the core of React Native. */
const ACCESSED_APIS = {
  UserDefaults: ['CA92.1', '1C8F.1'],
  FileTimestamp: ['C617.1'],
  SystemBootTime: ['35F9.1'],
};

const privacyManifest = plist.build({
  NSPrivacyTracking: false,
  NSPrivacyTrackingDomains: [],
  NSPrivacyCollectedDataTypes: [],
  NSPrivacyAccessedAPITypes: Object.entries(ACCESSED_APIS).map(([category, reasons]) => ({
    NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${category}`,
    NSPrivacyAccessedAPITypeReasons: reasons,
  })),
});

/**
 * The home-screen widgets. An iOS test build has none, so it needs no app group.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = ({ env, isTestBuild }) => {
  const groupIdentifier = env.EXPO_PUBLIC_APP_GROUP_ID || 'group.app.orlenta.habits';
  return {
    plugins: [
      [withAndroidTexts, { widget_title: TITLES, widget_description: DESCRIPTIONS }],
      ['react-native-android-widget', { widgets: [androidWidget] }],
      ...(isTestBuild
        ? []
        : [
            [
              withWidgetTarget,
              { widget: name, files: { ...iosTexts, 'PrivacyInfo.xcprivacy': privacyManifest } },
            ],
            ['expo-widgets', { groupIdentifier, widgets: [iosWidget] }],
          ]),
    ],
  };
};
