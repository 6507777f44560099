import { resolveService } from '../../container/LumetraDependencyContainer';

declare module '../storage/IKeychain' {
  interface KeychainEntries {
    /** The id that the identity service gave this installation. */
    DeviceId: { deviceId?: string };
  }
}

/** Undefined before the first registration of this installation. */
export async function getStoredDeviceId(): Promise<string | undefined> {
  return (await resolveService('IKeychain').getItem('DeviceId'))?.deviceId;
}
