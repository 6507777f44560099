import { isServerReachable } from '../network';

/** Without the server, the browser would show an error in place of the app. */
export const canRestart = (): Promise<boolean> => isServerReachable();

export function restartApp(): void {
  globalThis.location?.reload();
}

/** Sets the page that the next restart opens. */
export function setRestartPath(path: string): void {
  history.replaceState(history.state, '', path);
}

/** A reload of a page is a new start. */
export const isFirstTimeInProcess = (_task: string): boolean => true;
