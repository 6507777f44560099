const { readdirSync } = require('node:fs');
const { join } = require('node:path');

/**
 * A feature returns its part of the Expo config, or nothing when its settings are missing.
 * `permissionTexts` maps a key of the Info.plist to its text in each language.
 *
 * @typedef {{ env: NodeJS.ProcessEnv, isTestBuild: boolean }} Build
 * @typedef {Partial<import('expo/config').ExpoConfig>} Config
 * @typedef {(build: Build) => (Config & { permissionTexts?: Record<string, Record<string, string>> }) | undefined} Feature
 */

const isRecord = (value) => typeof value === 'object' && value !== null;

/** Lists are joined and records are merged, so that no feature replaces what another one needs. */
function merge(base, part) {
  if (Array.isArray(base) && Array.isArray(part)) return [...new Set([...base, ...part])];
  if (!isRecord(base) || !isRecord(part)) return part ?? base;
  const keys = Object.keys({ ...base, ...part });
  return Object.fromEntries(keys.map((key) => [key, merge(base[key], part[key])]));
}

/** English goes into the Info.plist itself, every language into its InfoPlist.strings. */
const localized = (permissionTexts) =>
  Object.entries(permissionTexts).flatMap(([key, texts]) => [
    { ios: { infoPlist: { [key]: texts.en } } },
    ...Object.entries(texts).map(([language, text]) => ({
      locales: { [language]: { ios: { [key]: text } } },
    })),
  ]);

function withFeatures(config, env) {
  const build = { env, isTestBuild: /_DEV$/.test(env.EXPO_PUBLIC_ENVIRONMENT ?? '') };
  const folder = join(__dirname, 'features');
  const { permissionTexts = {}, ...merged } = readdirSync(folder)
    .filter((file) => /^\w+\.js$/.test(file))
    .sort()
    .map((file) => require(join(folder, file))(build))
    .reduce(merge, config);
  return localized(permissionTexts).reduce(merge, merged);
}

module.exports = { withFeatures };
