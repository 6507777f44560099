import { useAuthentication } from '@orlenta/lumetra';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';
import { readProgress } from '#/services/onboarding/savedProgress';
import { resolveService } from '#/services/serviceLocator';
import { useAuthenticationStore, useUserStore } from '#/stores';

const isSignedIn = () => useAuthenticationStore.getState().isAuthenticated;

const hasInterruptedOnboarding = () =>
  isSignedIn() &&
  useUserStore.getState().userSummary?.onboardingCompleted !== true &&
  readProgress(resolveService('IDeviceStorage')) !== undefined;

export function useOnboardingWelcomeScreen() {
  const navigation = useQelNavigation();
  const { authWithSilentUser } = useAuthentication();
  const [isStarting, setIsStarting] = useState(false);

  // A link can open another screen over this one before it was ever seen.
  const isFocused = useIsFocused();
  const wasSeen = useRef(false);
  useEffect(() => {
    if (!isFocused || wasSeen.current) return;
    wasSeen.current = true;
    if (hasInterruptedOnboarding()) navigation.navigate(Screens.ONBOARDING);
  }, [isFocused, navigation]);

  const onGetStartedPress = async () => {
    setIsStarting(true);
    const { id } = resolveService('IRemoteConfigJsonGetter').get('onboarding_config');
    logEvent(Events.ONBOARDING_START, { onboardingConfigId: id });
    const isReady = isSignedIn() || (await authWithSilentUser());
    setIsStarting(false);
    if (isReady) navigation.navigate(Screens.ONBOARDING);
  };

  return {
    isStarting,
    onGetStartedPress,
    onSignInPress() {
      // A pending anonymous sign-up must not finish during a sign-in to another account.
      if (!isStarting) navigation.navigate(Screens.SIGN_IN_EXTERNAL);
    },
  };
}
