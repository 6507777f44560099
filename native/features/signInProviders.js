const { withEntitlementsPlist } = require('expo/config-plugins');

/** Expo adds this entitlement whenever the package is installed, and a profile without it then cannot sign the app. */
const withoutAppleSignIn = (config) =>
  withEntitlementsPlist(config, (mod) => {
    delete mod.modResults['com.apple.developer.applesignin'];
    return mod;
  });

const google = (iosClientId) => [
  '@react-native-google-signin/google-signin',
  { iosUrlScheme: iosClientId.split('.').reverse().join('.') },
];

const facebook = (appID, clientToken) => [
  'react-native-fbsdk-next',
  { appID, clientToken, displayName: 'Orlenta', iosUserTrackingPermission: false },
];

/**
 * Each provider is configured only when its settings exist. `react-native.config.js` leaves out the SDKs of the others.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = ({ env }) => {
  const { EXPO_PUBLIC_FACEBOOK_APP_ID: appId, EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN: clientToken } = env;
  const { EXPO_PUBLIC_GOOGLE_OAUTH_IOS_CLIENT_ID: iosClientId } = env;
  return {
    plugins: [
      env.EXPO_PUBLIC_APPLE_SIGN_IN === 'true' ? 'expo-apple-authentication' : withoutAppleSignIn,
      iosClientId && google(iosClientId),
      appId && clientToken && facebook(appId, clientToken),
    ].filter(Boolean),
  };
};
