/** The app finds both widgets by this name. */
const name = 'HabitTrackerWidget';
const title = "Today's Habits";
const description = 'Track your daily habits';

const androidWidget = {
  name,
  label: title,
  description,
  minWidth: '180dp',
  minHeight: '110dp',
  targetCellWidth: 4,
  targetCellHeight: 2,
  resizeMode: 'horizontal|vertical',
};

const iosWidget = {
  name,
  displayName: title,
  description,
  ios: { supportedFamilies: ['systemSmall', 'systemMedium', 'systemLarge'] },
};

/**
 * The home-screen widgets. An iOS test build has none, so it needs no app group.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = ({ env, isTestBuild }) => {
  const groupIdentifier = env.EXPO_PUBLIC_APP_GROUP_ID || 'group.app.orlenta.habits';
  return {
    plugins: [
      ['react-native-android-widget', { widgets: [androidWidget] }],
      ...(isTestBuild ? [] : [['expo-widgets', { groupIdentifier, widgets: [iosWidget] }]]),
    ],
  };
};
