import { reloadAppAsync } from 'expo';

/** Reloads the app's JavaScript. */
export function restartApp(): void {
  void reloadAppAsync();
}
