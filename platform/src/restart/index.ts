import { reloadAppAsync } from 'expo';

import { keepProcessMemory } from './processMemory';

export { isFirstTimeInProcess } from './processMemory';

/** Reloads the app's JavaScript. */
export function restartApp(): void {
  keepProcessMemory();
  void reloadAppAsync();
}

/** A phone app restarts with its first screen. */
export function setRestartPath(_path: string): void {}
