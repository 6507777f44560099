import { BackHandler } from 'react-native';

/** Returns true when it has handled the press, or false to pass it to the earlier handlers. */
export type BackButtonHandler = () => boolean;

/**
 * Handles Android's or the browser's back button. The latest handler is called first; an unhandled press goes to the
 * navigator. Returns an unsubscribe function.
 */
export function addBackButtonHandler(handler: BackButtonHandler): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
