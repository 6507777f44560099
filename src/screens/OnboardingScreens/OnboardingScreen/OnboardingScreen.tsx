import { useLayoutEffect } from 'react';

import { Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation } from '#/hooks';
import { useAuthenticationStore } from '#/stores';

import { OnboardingPager } from './OnboardingPager';

/** Without an account there is nobody whose answers could be saved. The welcome screen makes one. */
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
