import { useState } from 'react';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import { useQelNavigation, useTopic } from '#/hooks';

/** Whether the page still lies under the screen that opened on arrival at it. */
export function useOnboardingScreenPopupLock(): boolean {
  const navigation = useQelNavigation();
  const [isLocked, setIsLocked] = useState(() => !navigation.isFocused());

  useTopic(PubSubToken.ONBOARDING_SCREEN_CLOSED, () => setIsLocked(false));

  return isLocked;
}
