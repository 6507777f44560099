const minify = require('metro-minify-terser');

/** The bundler has already wrapped what follows into a function: a module, or a script that runs before them. */
const WRAPPED = /^(__d|\(function)/;

/**
 * Expo minifies each module when it transforms it, and again after it has left out what nobody imports. Only the second
 * result reaches the bundle, so the first is skipped.
 */
module.exports = (module) => (WRAPPED.test(module.code) ? minify(module) : { code: module.code });
