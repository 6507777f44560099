import { resolveService } from '../serviceLocator';

const KEYCHAIN_KEY = 'AppTestConfig';

export function writeLoggingSwitch(isEventLoggingEnabled: boolean): Promise<void> {
  return resolveService('IKeychain').setItem(KEYCHAIN_KEY, { isEventLoggingEnabled });
}

/** Creates the entry, switched on, when there is none. */
export async function readLoggingSwitch(): Promise<boolean> {
  const entry = await resolveService('IKeychain').getItem<{ isEventLoggingEnabled?: boolean }>(KEYCHAIN_KEY);
  if (entry) return Boolean(entry.isEventLoggingEnabled);
  await writeLoggingSwitch(true);
  return true;
}
