import { useEffect } from 'react';

/** The present screen comes first. */
const DELAY = 1000;

/** Fetches the code of a screen that is likely to open next. */
export function usePreload(screen: { preload: () => Promise<unknown> }): void {
  useEffect(() => {
    // Whoever opens the screen then sees why it can't be loaded.
    const timer = setTimeout(() => void screen.preload().catch(() => {}), DELAY);
    return () => clearTimeout(timer);
  }, [screen]);
}
