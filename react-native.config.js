const { env } = process;
const NOT_LINKED = { platforms: { android: null, ios: null } };

// A sign-in provider's SDK is linked only when its settings exist: it would start, and bring permissions, for nothing.
module.exports = {
  dependencies: {
    ...(!env.EXPO_PUBLIC_GOOGLE_OAUTH_WEB_CLIENT_ID && {
      '@react-native-google-signin/google-signin': NOT_LINKED,
    }),
    ...(!(env.EXPO_PUBLIC_FACEBOOK_APP_ID && env.EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN) && {
      'react-native-fbsdk-next': NOT_LINKED,
    }),
  },
};
