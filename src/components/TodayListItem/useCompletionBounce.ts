import { useEffect, useState } from 'react';
import { css, type CSSAnimationKeyframes, useReducedMotion } from 'react-native-reanimated';

const BOUNCE_MS = 400;

const bounce: CSSAnimationKeyframes = {
  '0%': { transform: [{ scale: 1 }] },
  '50%': { transform: [{ scale: 1.2 }] },
  '100%': { transform: [{ scale: 1 }] },
};

/** Bounces a card whenever `isCompleted` changes, but not on mount. */
export function useCompletionBounce(isCompleted: boolean) {
  const [known, setKnown] = useState(isCompleted);
  const [isBouncing, setIsBouncing] = useState(false);
  const isMotionReduced = useReducedMotion();
  if (known !== isCompleted) {
    setKnown(isCompleted);
    setIsBouncing(true);
  }

  useEffect(() => {
    if (!isBouncing) return;
    const timer = setTimeout(() => setIsBouncing(false), BOUNCE_MS);
    return () => clearTimeout(timer);
  }, [isBouncing, isCompleted]);

  return { isBouncing, bounceStyle: isBouncing && !isMotionReduced && styles.bouncing };
}

const styles = css.create({
  bouncing: { animationName: bounce, animationDuration: BOUNCE_MS, animationTimingFunction: 'ease-in-out' },
});
