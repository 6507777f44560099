import { reloadAppAsync } from 'expo';

import { keepProcessMemory } from './processMemory';

export { isFirstTimeInProcess } from './processMemory';

/** A phone has the app on it. */
export const canRestart = async (): Promise<boolean> => true;

/** Reloads the app's JavaScript. */
export function restartApp(): void {
  keepProcessMemory();
  void reloadAppAsync();
}

/** A phone app restarts with its first screen. */
export function setRestartPath(_path: string): void {}
