const { withAppDelegate } = require('expo/config-plugins');

const APP_DELEGATE = 'class AppDelegate: ExpoAppDelegate';
const WINDOW_START = /#if os\(iOS\) \|\| os\(tvOS\)\n    window = UIWindow\(frame: .*?\n#endif\n\n/s;

/** Expo's scene delegate creates the window instead. */
const withoutWindow = (config) =>
  withAppDelegate(config, (mod) => {
    const { contents } = mod.modResults;
    if (!contents.includes(`${APP_DELEGATE} {`) || !WINDOW_START.test(contents))
      throw new Error('AppDelegate starts in another way than expected.');
    mod.modResults.contents = contents
      .replace(APP_DELEGATE, `${APP_DELEGATE}, ExpoReactNativeFactoryProvider`)
      .replace(WINDOW_START, '');
    return mod;
  });

/**
 * iOS 27 ends an app at its start that was built with Xcode 27 and has no scenes. Expo's template has them from SDK 58;
 * remove this file then.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = () => ({
  plugins: [withoutWindow],
  ios: {
    infoPlist: {
      UIApplicationSceneManifest: {
        UIApplicationSupportsMultipleScenes: false,
        UISceneConfigurations: {
          UIWindowSceneSessionRoleApplication: [
            {
              UISceneConfigurationName: 'Default Configuration',
              UISceneDelegateClassName: 'EXExpoAppSceneDelegate',
            },
          ],
        },
      },
    },
  },
});
