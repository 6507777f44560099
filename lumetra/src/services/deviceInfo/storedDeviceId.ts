import { resolveService } from '../../container/LumetraDependencyContainer';

export const DEVICE_ID_KEYCHAIN_KEY = 'DeviceId';

/** The id that the identity service gave this installation; undefined before its first registration. */
export async function getStoredDeviceId(): Promise<string | undefined> {
  const entry = await resolveService('IKeychain').getItem<{ deviceId?: string }>(DEVICE_ID_KEYCHAIN_KEY);
  return entry?.deviceId;
}
