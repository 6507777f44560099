const { withMainActivity } = require('expo/config-plugins');

const ON_CREATE = '  override fun onCreate(savedInstanceState: Bundle?) {\n';

const LINK_HANDLING = `  // The JavaScript asks for the activity's intent when it starts. By default, that is not the one of a link that
  // arrives while the activity is being restored.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

${ON_CREATE}    // Android restores a window with its old intent, whose link or notification has been dealt with before.
    val historyFlag = android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY
    if (savedInstanceState != null || (intent.flags and historyFlag) != 0) setIntent(android.content.Intent())
`;

const withLinksOpenedOnce = (config) =>
  withMainActivity(config, (mod) => {
    const { contents } = mod.modResults;
    if (!contents.includes(ON_CREATE)) throw new Error('MainActivity has another onCreate than expected.');
    mod.modResults.contents = contents.replace(ON_CREATE, LINK_HANDLING);
    return mod;
  });

/**
 * On Android, opens each link and counts each press of a notification once, also when the system has closed the app's
 * window or process in the background.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = () => ({ plugins: [withLinksOpenedOnce] });
