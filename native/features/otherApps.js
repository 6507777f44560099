const { withAndroidManifest } = require('expo/config-plugins');

const socialApps = Object.values(require('../../platform/src/share/socialApps.json'));

const PROMOTED_APPS = ['TOBRINE', 'STRONDO', 'MIRADEL', 'CALVESSA'];

/** The links of articles, which the app opens only when the system says that an app takes them. */
const LINK_SCHEMES = ['mailto', 'tel'];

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
 * Both systems say whether another app is installed only for the apps that are declared here: the share targets,
 * the apps that the profile promotes, and those for mails and calls.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = ({ env }) => {
  const schemes = [
    ...LINK_SCHEMES,
    ...PROMOTED_APPS.flatMap((app) => env[`EXPO_PUBLIC_${app}_APP_LINK`]?.split(':')[0] || []),
  ];
  return {
    plugins: [withQueries(schemes)],
    ios: {
      infoPlist: {
        LSApplicationQueriesSchemes: [...socialApps.map(({ scheme }) => scheme), ...schemes],
      },
    },
  };
};
