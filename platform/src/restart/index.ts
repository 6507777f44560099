import { reloadAppAsync } from 'expo';

/** Starts the app's JavaScript anew. */
export function restartApp(): void {
  void reloadAppAsync();
}
