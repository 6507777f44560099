import { AuthProvider } from '@orlenta/lumetra';
import { Platform } from 'react-native';

import { DotEnv } from '#/config/DotEnv';
import type { ExternalAuthenticator } from '#/config/remoteConfig/documents';
import { IS_IOS, type ScreenName, Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation, useQelRoute } from '#/hooks';
import { closeRoute } from '#/navigation/NavigationFunctions';
import { useService } from '#/services/serviceLocator';

const FLOW: readonly string[] = [
  Screens.AUTH,
  Screens.SIGN_UP,
  Screens.SIGN_IN_INTERNAL,
  Screens.CONFIRM_EMAIL,
];

/** The parameter can come from a link, which must not lead into the developer menu or back into the flow. */
const toReturnScreen = (param: unknown): ScreenName | undefined =>
  Object.values(Screens).find(
    (name) => name === param && name !== Screens.DEVELOPER_MENU && !FLOW.includes(name),
  );

export function useAccountFlow() {
  const navigation = useQelNavigation();
  const returnScreen = toReturnScreen(useQelRoute<'AUTH'>().params?.returnScreen);
  return {
    /** For the next screen of the flow. */
    params: returnScreen && { returnScreen },
    /** Closes all screens of the flow and opens the return screen, unless another screen covers the flow. */
    finish() {
      const isFocused = navigation.isFocused();
      const flow = navigation.getState().routes.filter(({ name }) => FLOW.includes(name));
      flow.forEach(({ key }) => closeRoute(key));
      if (returnScreen && isFocused) navigation.navigate(returnScreen);
    },
  };
}

/** A phone's SDK works only with its settings in the build. A browser gets them from the server. */
const IS_BUILT_IN: Record<ExternalAuthenticator, boolean> = {
  [AuthProvider.APPLE]: DotEnv.APPLE_SIGN_IN,
  [AuthProvider.GOOGLE]:
    !!DotEnv.GOOGLE_OAUTH_WEB_CLIENT_ID && (!IS_IOS || !!DotEnv.GOOGLE_OAUTH_IOS_CLIENT_ID),
  [AuthProvider.FACEBOOK]: !!DotEnv.FACEBOOK_APP_ID && !!DotEnv.FACEBOOK_CLIENT_TOKEN,
};

export function useAvailableProviders(): AuthProvider[] {
  const { availableAuthenticators } = useService('IRemoteConfigJsonGetter').get(
    'external_authenticators_config',
  );
  return availableAuthenticators.filter((provider) => Platform.OS === 'web' || IS_BUILT_IN[provider]);
}
