import { AppState } from 'react-native';

/** Whether the app is in front ("active"), on its way ("inactive") or behind ("background"). */
export type AppStateName = 'active' | 'inactive' | 'background' | 'unknown';

export const getAppState = () => AppState.currentState as AppStateName;

/** Returns the function that ends the subscription. */
export function onAppStateChange(listener: (state: AppStateName) => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => listener(state as AppStateName));
  return () => subscription?.remove();
}
