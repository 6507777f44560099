import type { ReactNode } from 'react';

import { frameSize } from './frameSize';
import type { WindowChange } from './index';

/** Size of the phone frame: the whole window of a phone, a centred part of a wide one. */
export const appWindow =
  typeof window === 'undefined'
    ? { width: 375, height: 812 }
    : frameSize({ width: window.innerWidth, height: window.innerHeight }, window.screen);

if (typeof document !== 'undefined') {
  // The page's own frame must be as wide as the lengths assume, also when a phone is turned later.
  document.documentElement.style.setProperty('--phone-width', `min(100vw, ${appWindow.width}px)`);
}

/** A page is loaded in its window. */
export const onWindowSize = (_listener: (change?: WindowChange) => void) => (): void => {};

/** The page itself has the frame. */
export const WindowFrame = ({ children }: { children: ReactNode }): ReactNode => children;
