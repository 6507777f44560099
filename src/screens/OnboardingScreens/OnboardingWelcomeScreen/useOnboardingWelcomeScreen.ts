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
import { useAuthenticationStore, useUserStore } from '#/stores';

const isSignedIn = () => useAuthenticationStore.getState().isAuthenticated;
const isOnboarded = () => useUserStore.getState().userSummary?.onboardingCompleted === true;

const hasInterruptedOnboarding = () =>
  isSignedIn() && !isOnboarded() && readProgress(resolveService('IDeviceStorage')) !== undefined;

export function useOnboardingWelcomeScreen() {
  const navigation = useQelNavigation();
  const { authWithSilentUser } = useAuthentication();
  const { send, isBusy } = useCommand();
  const [isStarting, setIsStarting] = useState(false);

  /** A start that could not renew the tokens has not learned whether this user is set up, and shows this screen. */
  const syncSummary = () => send(new SyncUserStoreCommand());
  const openQuestions = (isReady: boolean) => {
    if (isReady && !isOnboarded()) navigation.navigate(Screens.ONBOARDING);
  };

  const onGetStartedPress = async () => {
    setIsStarting(true);
    const { id } = resolveService('IRemoteConfigJsonGetter').get('onboarding_config');
    logEvent(Events.ONBOARDING_START, { onboardingConfigId: id });
    const isReady = await (isSignedIn() ? syncSummary() : authWithSilentUser());
    setIsStarting(false);
    openQuestions(isReady);
  };

  // A link can open another screen over this one before it was ever seen.
  const isFocused = useIsFocused();
  /** Undefined until the account of somebody who is signed in has loaded. */
  const isMember = useAuthenticationStore(({ isAuthenticated, userInfo }) =>
    isAuthenticated ? userInfo?.isRegistered : false,
  );
  const wasSeen = useRef(false);
  const [wasLeft, setWasLeft] = useState(false);
  useEffect(() => navigation.addListener('blur', () => setWasLeft(wasSeen.current)), [navigation]);
  const onFocus = useEffectEvent(() => {
    if (wasSeen.current) return;
    if (hasInterruptedOnboarding()) navigation.navigate(Screens.ONBOARDING);
    else if (isMember === undefined) return;
    else if (isMember) void syncSummary().then(openQuestions);
    wasSeen.current = true;
  });
  useEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused, isMember]);

  return {
    isStarting: isStarting || isBusy,
    /** A member who has come back from the questions may want to sign in to another account. */
    offersSignIn: isMember === false || (wasLeft && isFocused),
    onGetStartedPress,
    onSignInPress() {
      // A pending anonymous sign-up must not finish during a sign-in to another account.
      if (!isStarting) navigation.navigate(Screens.SIGN_IN_EXTERNAL);
    },
  };
}
