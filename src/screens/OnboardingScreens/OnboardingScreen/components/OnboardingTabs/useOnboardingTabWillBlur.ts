import { useState } from 'react';

import type { OnboardingTabId } from '#/constants/onboarding';
import { useTopic } from '#/hooks';
import { OnboardingTabWillBlurPubSubData } from '#/messages';

/** Whether the current page is about to be left and should run its exit animations. */
export function useOnboardingTabWillBlur(tabId: OnboardingTabId, isTabVisible: boolean): boolean {
  const [willBlur, setWillBlur] = useState(false);

  if (willBlur && !isTabVisible) setWillBlur(false);
  useTopic(OnboardingTabWillBlurPubSubData, (leftTabId) => leftTabId === tabId && setWillBlur(isTabVisible));

  return willBlur;
}
