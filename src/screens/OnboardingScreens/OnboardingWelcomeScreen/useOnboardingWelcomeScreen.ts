import { useAuthentication } from '@orlenta/lumetra';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useCommand, useQelNavigation } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';
import { readProgress } from '#/services/onboarding/savedProgress';
import { resolveService } from '#/services/serviceLocator';
import { SyncUserStoreCommand } from '#/services/user/commands';
import { useAppStore, useAuthenticationStore, useUserStore } from '#/stores';

const isSignedIn = () => useAuthenticationStore.getState().isAuthenticated;
const isOnboarded = () => useUserStore.getState().userSummary?.onboardingCompleted === true;

const hasInterruptedOnboarding = () =>
  isSignedIn() && !isOnboarded() && readProgress(resolveService('IDeviceStorage')) !== undefined;

export function useOnboardingWelcomeScreen() {
  const navigation = useQelNavigation();
  const { authWithSilentUser } = useAuthentication();
  const { send } = useCommand();
  const [isStarting, setIsStarting] = useState(false);

  // A link can open another screen over this one before it was ever seen.
  const isFocused = useIsFocused();
  const wasSeen = useRef(false);
  const screenAfterSignIn = useAppStore((state) => state.screenAfterSignIn);
  const onFocus = useEffectEvent(() => {
    // Whoever comes back from the questions may want to sign in to another account.
    if (wasSeen.current) useAppStore.setState({ screenAfterSignIn: undefined });
    else if (screenAfterSignIn === Screens.CONFIRM_EMAIL)
      navigation.navigate(Screens.CONFIRM_EMAIL, { returnScreen: Screens.ONBOARDING });
    else if (screenAfterSignIn || hasInterruptedOnboarding()) navigation.navigate(Screens.ONBOARDING);
    wasSeen.current = true;
  });
  useEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused]);

  const onGetStartedPress = async () => {
    setIsStarting(true);
    const { id } = resolveService('IRemoteConfigJsonGetter').get('onboarding_config');
    logEvent(Events.ONBOARDING_START, { onboardingConfigId: id });
    // A start that could not renew the tokens has not learned whether this user is set up, and shows this screen.
    const isReady = isSignedIn() ? await send(new SyncUserStoreCommand()) : await authWithSilentUser();
    setIsStarting(false);
    if (isReady && !isOnboarded()) navigation.navigate(Screens.ONBOARDING);
  };

  return {
    isStarting,
    offersSignIn: !screenAfterSignIn,
    onGetStartedPress,
    onSignInPress() {
      // A pending anonymous sign-up must not finish during a sign-in to another account.
      if (!isStarting) navigation.navigate(Screens.SIGN_IN_EXTERNAL);
    },
  };
}
