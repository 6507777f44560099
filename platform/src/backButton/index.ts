import { BackHandler, type NativeEventSubscription } from 'react-native';

import { addBlock, addHandler, type BackButtonHandler, onBackPress } from './handlers';

export type { BackButtonHandler };

let subscription: NativeEventSubscription | undefined;

/** The latest subscription is called first, so this one moves before that of the navigator. */
function subscribe(): void {
  subscription?.remove();
  subscription = BackHandler.addEventListener('hardwareBackPress', onBackPress);
}

/**
 * Handles Android's or the browser's back button. The latest handler is called first; an unhandled press goes to the
 * navigator. Returns an unsubscribe function.
 */
export function addBackButtonHandler(handler: BackButtonHandler): () => void {
  subscribe();
  return addHandler(handler);
}

/**
 * For a layer that covers the whole app: no handler and no navigator receives a press, not even a handler that is added
 * meanwhile. Returns a function that ends it.
 */
export function blockBackButton(): () => void {
  subscribe();
  return addBlock();
}

/** Calls the listener before the browser's forward button opens a screen. Returns an unsubscribe function. */
export const onForwardPress =
  (_listener: () => void): (() => void) =>
  () => {};
