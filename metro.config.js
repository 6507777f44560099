const { readFileSync } = require('node:fs');
const http = require('node:http');

const { getDefaultConfig } = require('expo/metro-config');

const { resolveExport } = require('./scripts/bundling/resolveExport');
const { withSplitBundle } = require('./scripts/bundling/splitBundle');
const { recordPackages } = require('./scripts/bundling/recordPackages');
const { withoutSettings } = require('./scripts/bundling/transform');

// Leaves out of a released bundle what nobody imports; without it the browser downloads a fifth more.
process.env.EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH ??= '1';
process.env.EXPO_UNSTABLE_TREE_SHAKING ??= '1';

/** Leaves the bundling to Expo alone, for the case that an upgrade breaks `scripts/bundling`. */
const isPlain = process.env.PLAIN_BUNDLE === 'true';

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

// Metro's list of files from the last run takes a file with the same date for unchanged, and the files of an unpacked
// archive can all have one date. Without the list it compares contents.
config.unstable_fileMapCacheManagerFactory = () => ({
  read: async () => null,
  write: async () => {},
  end: async () => {},
});

// Metro's cache knows neither our Babel plugin nor the build settings that are inlined into the code. All projects of a
// user share it, and its entries contain the full path of the minifier.
config.cacheVersion = JSON.stringify([
  __dirname,
  isPlain,
  readFileSync(require.resolve('./scripts/bundling/splitImports'), 'utf8'),
]);
config.transformerPath = require.resolve('./scripts/bundling/transform');
config.cacheStores = config.cacheStores.map(withoutSettings);

if (!isPlain) config.transformer.minifierPath = require.resolve('./scripts/bundling/minify');

/** While developing, the page comes from Metro and its requests go on to the back end, as if they were one. */
const BACK_END_PATHS = /^\/(api|auth)\//;

config.server.enhanceMiddleware = (middleware) => (request, response, next) => {
  if (!BACK_END_PATHS.test(request.url)) return middleware(request, response, next);
  const { method, url, headers } = request;
  const answerOf = { host: 'localhost', port: process.env.PORT ?? 4300, method, path: url, headers };
  const forwarded = http.request(answerOf, (answer) => {
    response.writeHead(answer.statusCode, answer.headers);
    answer.pipe(response);
  });
  forwarded.on('error', () => response.writeHead(502).end());
  request.pipe(forwarded);
};

/** The gesture library brings an older way of reading touches along, which only runs when an app asks for it. */
const isUnusedInBrowsers = (name) => name.includes('/web_hammer/');

/** Only the bundler knows that a build is a release for a phone; without a server that app could never start. */
function requireServerUrl({ dev }, platform) {
  if (dev || !['android', 'ios'].includes(platform) || process.env.EXPO_PUBLIC_SERVER_URL) return;
  console.error('A release build for a phone needs EXPO_PUBLIC_SERVER_URL, the address of its back end.');
  process.exit(1);
}

config.resolver.resolveRequest = (context, specifier, platform) => {
  requireServerUrl(context, platform);
  if (isUnusedInBrowsers(specifier)) return { type: 'empty' };
  if (platform !== 'web' || context.dev || isPlain)
    return context.resolveRequest(context, specifier, platform);
  if (specifier === config.transformer.asyncRequireModulePath)
    return { type: 'sourceFile', filePath: require.resolve('./scripts/bundling/loadChunks') };

  if (specifier.includes('/InteractionManager') && context.originModulePath.includes('@react-navigation'))
    return { type: 'sourceFile', filePath: require.resolve('./scripts/bundling/interactionManager') };

  // The name after the question mark comes from `splitImports.js`.
  const [path, exportName] = specifier.split('?');
  if (!exportName) return context.resolveRequest(context, specifier, platform);
  const resolveFile = (name, originModulePath) =>
    context.resolveRequest({ ...context, originModulePath }, name, platform).filePath;
  const index = resolveFile(path, context.originModulePath);
  return { type: 'sourceFile', filePath: resolveExport(index, exportName, resolveFile) ?? index };
};

if (!isPlain) config.serializer.customSerializer = withSplitBundle(config.serializer.customSerializer);
config.serializer.customSerializer = recordPackages(config.serializer.customSerializer);

module.exports = config;
