import { LumetraPubSub } from '@orlenta/lumetra';
import { useEffect, useState } from 'react';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import { useQelNavigation } from '#/hooks';

/** Whether the page still lies under the screen that opened on arrival at it. */
export function useOnboardingScreenPopupLock(): boolean {
  const navigation = useQelNavigation();
  const [isLocked, setIsLocked] = useState(() => !navigation.isFocused());

  useEffect(() => {
    if (!isLocked) return;
    const release = () => setIsLocked(false);
    LumetraPubSub.subscribe(PubSubToken.ONBOARDING_SCREEN_CLOSED, release);
    return () => LumetraPubSub.unsubscribe(release);
  }, [isLocked]);

  return isLocked;
}
