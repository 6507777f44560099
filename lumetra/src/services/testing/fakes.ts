import { container } from 'tsyringe';

import type { ApiSettings } from '../http/ApiSettings';
import type { ILocalizationService } from '../localization/ILocalizationService';
import type { IDeviceStorage } from '../storage/IDeviceStorage';
import type { IKeychain } from '../storage/IKeychain';
import { collectCrashReports } from './crashReports';

/** What survives a restart of the app. */
export const newDevice = () => ({
  keychain: new Map<string, unknown>(),
  storage: new Map<string, object | null>(),
});

/** Binds in-memory fakes of the device and app services that the package needs. */
export function bindFakes(serverUrl: string, { keychain, storage } = newDevice()) {
  container.reset();

  container.registerInstance<IKeychain>('IKeychain', {
    getItem: async <Value>(key: string) => keychain.get(key) as Value | undefined,
    setItem: async (key, value) => void keychain.set(key, value),
    resetItem: async (key) => void keychain.delete(key),
  });

  container.registerInstance<IDeviceStorage>('IDeviceStorage', {
    getItem: <Value extends object>(key: string) => (storage.get(key) ?? null) as Value | null,
    setItem: (key, data) => void storage.set(key, data),
    removeItem: (key) => void storage.delete(key),
  });

  const language = { tag: 'en' };
  type Texts = Pick<ILocalizationService, 'getLanguage' | 'localize' | 'localizeNum'>;
  container.registerInstance<Texts>('ILocalizationService', {
    getLanguage: () => language.tag,
    localize: (key) => `localized ${key}`,
    localizeNum: String,
  });

  container.registerInstance<ApiSettings>('IApiSettings', {
    identityApiHost: serverUrl,
    insightApiHost: serverUrl,
    periodApiHost: serverUrl,
    clientId: 'test-app',
  });

  return { keychain, storage, language, reports: collectCrashReports() };
}
