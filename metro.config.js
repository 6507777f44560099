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

config.resolver.resolveRequest = (context, name, platform) =>
  isUnusedInBrowsers(name) ? { type: 'empty' } : context.resolveRequest(context, name, platform);

module.exports = config;
