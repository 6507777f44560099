const { resolve } = require('node:path');

const { withAppBuildGradle } = require('expo/config-plugins');

/** Text of a Groovy file. */
const quoted = (text) => `'${text.replace(/[\\']/g, '\\$&')}'`;

/** Signs the Android release. Without a key of its own it keeps the debug key, which no store accepts. */
const withUploadKey = (keystore, password, alias) => (config) =>
  withAppBuildGradle(config, (mod) => {
    const signing = `signingConfigs {
        release {
            storeFile file(${quoted(resolve(mod.modRequest.projectRoot, keystore))})
            storePassword ${quoted(password)}
            keyAlias ${quoted(alias)}
            keyPassword ${quoted(password)}
        }`;
    const { contents } = mod.modResults;
    if (contents.includes('signingConfigs.release')) return mod;
    // The last mention of the debug key belongs to the release.
    mod.modResults.contents = contents
      .replace('signingConfigs {', () => signing)
      .replace(/signingConfigs\.debug(?![^]*signingConfigs\.debug)/, 'signingConfigs.release');
    return mod;
  });

/**
 * What the stores ask of a release: a signature, and a higher build number for each upload.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = ({ env }) => {
  const { APPLE_TEAM_ID, ANDROID_KEYSTORE, ANDROID_KEYSTORE_PASSWORD = '' } = env;
  const buildNumber = env.BUILD_NUMBER || '1';
  if (!/^[1-9]\d*$/.test(buildNumber)) throw new Error('BUILD_NUMBER must be a whole number');
  return {
    android: { versionCode: Number(buildNumber) },
    ios: {
      buildNumber,
      // Never undefined: `expo run:ios` may write the team of its first build into app.json. With a team in the project,
      // it no longer lets Xcode create the profiles.
      appleTeamId: APPLE_TEAM_ID ?? '',
      // The app encrypts only with what the system offers, which the store doesn't ask about.
      config: { usesNonExemptEncryption: false },
    },
    plugins: ANDROID_KEYSTORE
      ? [withUploadKey(ANDROID_KEYSTORE, ANDROID_KEYSTORE_PASSWORD, env.ANDROID_KEY_ALIAS || 'upload')]
      : [],
  };
};
