import { useLayoutEffect } from 'react';

import { Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation } from '#/hooks';
import { useAuthenticationStore } from '#/stores';

import { OnboardingPager } from './OnboardingPager';

/** Answers cannot be saved without an account, so go to the welcome screen, which creates one. */
function BackToWelcome() {
  const navigation = useQelNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ animation: 'none' });
    navigation.popTo(Screens.ONBOARDING_WELCOME);
  }, [navigation]);
  return null;
}

export default function OnboardingScreen() {
  const isSignedIn = useAuthenticationStore((state) => state.isAuthenticated);
  return isSignedIn ? <OnboardingPager /> : <BackToWelcome />;
}
