const http = require('node:http');

const { getDefaultConfig } = require('expo/metro-config');

// Leaves out of a released bundle what nobody imports; without it the browser downloads a fifth more.
process.env.EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH ??= '1';
process.env.EXPO_UNSTABLE_TREE_SHAKING ??= '1';

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2');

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

config.resolver.resolveRequest = (context, name, platform) => {
  requireServerUrl(context, platform);
  return isUnusedInBrowsers(name) ? { type: 'empty' } : context.resolveRequest(context, name, platform);
};

module.exports = config;
