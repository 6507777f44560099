/** For phones, worklets carry their own source text along. In a browser that is a fifth of the download, unused. */
const workletsForBrowsers = () => ({
  plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
});

module.exports = (api) => {
  const isWeb = api.caller((caller) => caller?.platform === 'web');
  const isDev = api.caller((caller) => caller?.isDev);
  const isPlain = isDev || process.env.PLAIN_BUNDLE === 'true';
  const plugins = isPlain ? [] : [require.resolve('./scripts/bundling/splitImports')];
  return isWeb
    ? { plugins, presets: [workletsForBrowsers, ['babel-preset-expo', { reanimated: false }]] }
    : { presets: ['babel-preset-expo'] };
};
