import { useEffect, useRef, useState } from 'react';

import { useTopic } from '#/hooks';
import { OnboardingPageFocusedPubSubData } from '#/messages';

/** Whether the page is the current one and its slide has ended. */
export function useIsPageFocused(isTabVisible: boolean): boolean {
  const [isFocused, setIsFocused] = useState(false);

  if (isFocused && !isTabVisible) setIsFocused(false);
  useTopic(OnboardingPageFocusedPubSubData, () => setIsFocused(isTabVisible));

  return isFocused;
}

export interface PageAnimation {
  startAnimation(): void;
  stopAnimation(): void;
}

/** By then the page has slid out of view. */
const STOP_DELAY_MS = 500;

/** A ref whose animation starts some time after the page is focused, and is reset after the page was left. */
export function usePageAnimation(isTabVisible: boolean, startDelayMs: number) {
  const animation = useRef<PageAnimation>(null);
  const isFocused = useIsPageFocused(isTabVisible);

  useEffect(() => {
    if (isTabVisible && !isFocused) return;
    const timer = isTabVisible
      ? setTimeout(() => animation.current?.startAnimation(), startDelayMs)
      : setTimeout(() => animation.current?.stopAnimation(), STOP_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isTabVisible, isFocused, startDelayMs]);

  return animation;
}
