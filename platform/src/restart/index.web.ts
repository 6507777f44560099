export function restartApp(): void {
  globalThis.location?.reload();
}

/** A reload of a page is a new start. */
export const isFirstTimeInProcess = (_task: string): boolean => true;
