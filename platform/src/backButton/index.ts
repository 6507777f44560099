import { BackHandler } from 'react-native';

/** Returns true when it has handled the press, and false to leave it to those who were there before. */
export type BackButtonHandler = () => boolean;

/**
 * Hears Android's back button, in a browser the browser's. The latest handler is asked first;
 * a press that nobody handles goes to the navigator. The result ends it.
 */
export function addBackButtonHandler(handler: BackButtonHandler): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
