import { useState } from 'react';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import { useQelNavigation, useTopic } from '#/hooks';

/** Whether the page is still covered by a hand-off screen that opened with it. */
export function useOnboardingScreenPopupLock(): boolean {
  const navigation = useQelNavigation();
  const [isLocked, setIsLocked] = useState(() => !navigation.isFocused());

  useTopic(PubSubToken.ONBOARDING_SCREEN_CLOSED, () => setIsLocked(false));

  return isLocked;
}
