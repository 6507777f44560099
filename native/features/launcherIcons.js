const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const XMAS = {
  name: 'Xmas',
  ios: './src/assets/images/appIconXmas.png',
  android: { foregroundImage: './src/assets/images/appIconXmasForeground.png', backgroundColor: '#14523C' },
};

/**
 * On Android another icon is an alias of the main activity, which is disabled while the alias is in use.
 * The alias needs the same intent filters, or no link would open the app during that time.
 */
const withLinksForAliases = (config) =>
  withAndroidManifest(config, (mod) => {
    const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    for (const alias of getMainApplicationOrThrow(mod.modResults)['activity-alias']) {
      alias['intent-filter'] = getMainActivityOrThrow(mod.modResults)['intent-filter'];
    }
    return mod;
  });

/**
 * The seasonal launcher icons. Manifest changes run from the last plugin to the first.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = () => ({ plugins: [withLinksForAliases, ['expo-alternate-app-icons', [XMAS]]] });
