import { useEffect, useState } from 'react';

/** Lets the loaded pictures be drawn before they are shown. */
const REVEAL_DELAY_MS = 500;
const SKELETON_TIMEOUT_MS = 6000;

/** Whether the skeleton still shows: until shortly after `isReady`, and never beyond a time limit. It doesn't return. */
export function useSkeleton(isReady: boolean): boolean {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(false), isReady ? REVEAL_DELAY_MS : SKELETON_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isReady]);
  return isShown;
}
