const { withAndroidManifest } = require('expo/config-plugins');

const socialApps = Object.values(require('../../platform/src/share/socialApps.json'));

const PROMOTED_APPS = ['TOBRINE', 'STRONDO', 'MIRADEL', 'CALVESSA'];

const named = (name) => ({ $: { 'android:name': name } });

const withQueries = (schemes) => (config) =>
  withAndroidManifest(config, (mod) => {
    const [queries] = (mod.modResults.manifest.queries ??= [{}]);
    const added = {
      package: socialApps.map(({ androidPackage }) => named(androidPackage)),
      intent: schemes.map((scheme) => ({
        action: [named('android.intent.action.VIEW')],
        data: [{ $: { 'android:scheme': scheme } }],
      })),
    };
    for (const [tag, entries] of Object.entries(added)) {
      // A second prebuild finds the entries of the first.
      const known = (queries[tag] ??= []).map((entry) => JSON.stringify(entry));
      queries[tag].push(...entries.filter((entry) => !known.includes(JSON.stringify(entry))));
    }
    return mod;
  });

/**
 * Both systems say whether another app is installed only for the apps that are declared here: the share targets and
 * the apps that the profile promotes.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = ({ env }) => {
  const promotedSchemes = PROMOTED_APPS.flatMap(
    (app) => env[`EXPO_PUBLIC_${app}_APP_LINK`]?.split(':')[0] || [],
  );
  return {
    plugins: [withQueries(promotedSchemes)],
    ios: {
      infoPlist: {
        LSApplicationQueriesSchemes: [...socialApps.map(({ scheme }) => scheme), ...promotedSchemes],
      },
    },
  };
};
