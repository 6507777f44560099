const { unstable_transformerPath } = require('expo/metro-config');

const expo = require(unstable_transformerPath);

/** Expo replaces these in the code with the settings of the build: `process.env.EXPO_PUBLIC_…`, and the app's manifest. */
const SETTING = /EXPO_PUBLIC_|APP_MANIFEST/;

async function transform(config, projectRoot, filename, data, options) {
  const result = await expo.transform(config, projectRoot, filename, data, options);
  return { ...result, hasSettings: SETTING.test(data) };
}

/** Wraps a cache of Metro, whose keys don't know the settings: a module that contains some is transformed each time. */
const withoutSettings = (store) => ({
  get: (key) => store.get(key),
  set: (key, result) => (result.hasSettings ? undefined : store.set(key, result)),
  clear: () => store.clear(),
});

module.exports = { ...expo, transform, withoutSettings };
