import { useHapticFeedback } from '@orlenta/lumetra';
import { useEffect, useEffectEvent, useState } from 'react';

import { useIsPageFocused } from '../../shared/pageFocus';
import { useSteps } from '../../shared/useSteps';
import { BREATHING_TIMELINE } from './breathingPhases';
import { playGetReadyCountdownHaptic } from './countdownHaptic';

/**
 * The state of one visit: the get-ready count, then the two cycles, then the next page. One clock drives it; the
 * circle follows the phase, so the two cannot drift apart.
 */
export function useBreathingExercise(isTabVisible: boolean, onNextPress: () => void) {
  const { triggerSelection } = useHapticFeedback();
  const isFocused = useIsPageFocused(isTabVisible);
  const [hasBegun, setHasBegun] = useState(false);
  const [wasVisible, setWasVisible] = useState(isTabVisible);
  // The page keeps its last state while it slides away, and starts over when it comes back.
  if (wasVisible !== isTabVisible) {
    setWasVisible(isTabVisible);
    if (isTabVisible) setHasBegun(false);
  }

  useEffect(() => (isTabVisible ? playGetReadyCountdownHaptic() : undefined), [isTabVisible]);

  const second = useSteps(BREATHING_TIMELINE.length, 1000, hasBegun);
  const tick = useEffectEvent(() => {
    const endedSecond = BREATHING_TIMELINE[second - 1];
    if (isTabVisible && endedSecond && endedSecond.phase !== 'hold') triggerSelection();
  });
  useEffect(() => tick(), [second]);

  const isDone = isFocused && second === BREATHING_TIMELINE.length;
  const goToNextPage = useEffectEvent(onNextPress);
  useEffect(() => {
    if (isDone) goToNextPage();
  }, [isDone]);

  const { phase, ...counts } = BREATHING_TIMELINE[second] ?? BREATHING_TIMELINE.at(-1)!;
  return {
    ...counts,
    phase: hasBegun ? phase : undefined,
    isOverlayShown: isTabVisible && !hasBegun,
    beginAnimation: () => setHasBegun(true),
  };
}
