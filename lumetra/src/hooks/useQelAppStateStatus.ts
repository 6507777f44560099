import { useSyncExternalStore } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

export type QelAppStateStatus = 'foreground' | 'background';

export const getQelAppStateStatus = (appState: AppStateStatus): QelAppStateStatus =>
  appState === 'active' ? 'foreground' : 'background';

function subscribe(onChange: () => void) {
  const subscription = AppState.addEventListener('change', onChange);
  return () => subscription.remove();
}

/** Whether the app is in the foreground. */
export const useQelAppStateStatus = (): QelAppStateStatus =>
  useSyncExternalStore(subscribe, () => getQelAppStateStatus(AppState.currentState));
