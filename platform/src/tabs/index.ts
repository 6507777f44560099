/** Phones run only one instance of the app, so no lock is needed. */
export const withTabLock = <Result>(
  _name: string,
  work: () => Promise<Result>,
  _mode?: 'shared',
): Promise<Result> => work();

export function forgetCachedPages(): void {}

export const waitForOtherTabs = async (_name: string): Promise<boolean> => false;
