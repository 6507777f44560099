import { resolveService } from '../serviceLocator';

export function writeLoggingSwitch(isEventLoggingEnabled: boolean): Promise<void> {
  return resolveService('IKeychain').setItem('AppTestConfig', { isEventLoggingEnabled });
}

/** Creates the entry, switched on, when there is none. */
export async function readLoggingSwitch(): Promise<boolean> {
  const entry = await resolveService('IKeychain').getItem('AppTestConfig');
  if (entry) return Boolean(entry.isEventLoggingEnabled);
  await writeLoggingSwitch(true);
  return true;
}
