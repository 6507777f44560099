import { LumetraPubSub } from '@orlenta/lumetra';
import { useEffect, useState } from 'react';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import type { OnboardingTabId } from '#/constants/onboarding';
import type { OnboardingTabWillBlurPubSubData } from '#/messages';

/** Whether the page in view is about to be left: time for its content to go. */
export function useOnboardingTabWillBlur(tabId: OnboardingTabId, isTabVisible: boolean): boolean {
  const [willBlur, setWillBlur] = useState(false);

  useEffect(() => {
    if (!isTabVisible) return;
    const onWillBlur = (_topic: string, { data }: OnboardingTabWillBlurPubSubData) => {
      if (data === tabId) setWillBlur(true);
    };
    LumetraPubSub.subscribe(PubSubToken.ONBOARDING_TAB_WILL_BLUR, onWillBlur);
    return () => {
      LumetraPubSub.unsubscribe(onWillBlur);
      setWillBlur(false);
    };
  }, [tabId, isTabVisible]);

  return willBlur;
}
