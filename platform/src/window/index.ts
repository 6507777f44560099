import { Dimensions } from 'react-native';

import { appWindow } from './appWindow';
import { appFrameSize, type Size } from './frameSize';

export { appWindow } from './appWindow';
export { WindowFrame } from './WindowFrame';

/** Lengths still fit a window whose height differs by a bar of the system. */
const MAX_HEIGHT_CHANGE = 0.2;

/**
 * The window needs other lengths than those of `appWindow`. In an unfit one the app can't stay as it is: it is cut off at
 * the sides or, in a browser whose page was zoomed, too small.
 */
export type WindowChange = 'other' | 'unfit';

function changeOf(window: Size): WindowChange | undefined {
  // Whole units: the system's rounding must not count as another width.
  if (window.width <= appWindow.width - 1) return 'unfit';
  const { width, height } = appFrameSize(window);
  const isOther =
    Math.abs(width - appWindow.width) >= 1 || Math.abs(height / appWindow.height - 1) > MAX_HEIGHT_CHANGE;
  return isOther ? 'other' : undefined;
}

/**
 * Calls back at once and with every new size. Android loads the JavaScript for a reminder or the widget before there is a
 * window, with the size of the moment, and keeps it when the display size is changed or the phone is folded.
 */
export function onWindowSize(listener: (change?: WindowChange) => void): () => void {
  listener(changeOf(Dimensions.get('window')));
  const subscription = Dimensions.addEventListener('change', ({ window }) => listener(changeOf(window)));
  return () => subscription.remove();
}
