import { Dimensions } from 'react-native';

/** Size of the window that the app draws in, in layout units. */
export const appWindow: { width: number; height: number } = Dimensions.get('window');

/** Whole units: the system's rounding must not count as another width. */
const isOtherWidth = (width: number): boolean => Math.abs(width - appWindow.width) >= 1;

/**
 * Calls back when the window is not as wide as `appWindow` says. Android loads the JavaScript for a reminder or the
 * widget before there is a window, with the size of the moment, and keeps it when the display size is changed.
 */
export function onOtherWindowWidth(listener: () => void): () => void {
  if (isOtherWidth(Dimensions.get('window').width)) listener();
  const subscription = Dimensions.addEventListener(
    'change',
    ({ window }) => isOtherWidth(window.width) && listener(),
  );
  return () => subscription.remove();
}
