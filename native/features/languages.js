const supportedLocales = ['ar', 'de', 'en', 'es', 'fr', 'he', 'id', 'it', 'ja', 'pt', 'ru', 'tr'];

/**
 * Do not set `supportsRTL`: it resets the layout direction to the device's at every start,
 * while the app sets the direction from its own language.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = () => ({ plugins: [['expo-localization', { supportedLocales }]] });
