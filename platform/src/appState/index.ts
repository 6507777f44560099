import { AppState } from 'react-native';

/** Whether the app is in the foreground ("active"), in transition ("inactive") or in the background ("background"). */
export type AppStateName = 'active' | 'inactive' | 'background' | 'unknown';

export const getAppState = () => AppState.currentState as AppStateName;

/** Returns an unsubscribe function. */
export function onAppStateChange(listener: (state: AppStateName) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(state as AppStateName));
  return () => subscription?.remove();
}
