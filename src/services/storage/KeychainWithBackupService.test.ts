import 'fake-indexeddb/auto';

import { encryptedStore, openTextStore, readKeychainEntry, removeKeychainEntry } from '@orlenta/platform';
import { container } from 'tsyringe';
import { beforeEach, describe, expect, it, vi } from 'vitest';

import { fakeLocalStorage } from '#/testing/fakeLocalStorage';

import { KeychainWithBackupService } from './KeychainWithBackupService';

const crashlytics = { recordError: vi.fn(), log: vi.fn() };
const texts = new Map<string, string>();

function createKeychain() {
  container.registerInstance('ICrashlyticsService', crashlytics);
  return new KeychainWithBackupService();
}

beforeEach(async () => {
  vi.clearAllMocks();
  texts.clear();
  vi.stubGlobal('localStorage', fakeLocalStorage(texts));
  await encryptedStore.removeItem('DeviceId');
});

describe('KeychainWithBackupService', () => {
  it('brings an entry that was deleted outside the app back from its copy', async () => {
    const keychain = createKeychain();
    await keychain.setItem('DeviceId', { deviceId: 'abc' });
    await removeKeychainEntry('DeviceId');
    expect(await keychain.getItem('DeviceId')).toEqual({ deviceId: 'abc' });
    expect((await readKeychainEntry('DeviceId'))?.password).toBe('{"deviceId":"abc"}');

    await keychain.resetAllKeychainData();
    expect(await keychain.getItem('DeviceId')).toEqual({ deviceId: 'abc' });

    await keychain.resetItem('DeviceId');
    expect(await keychain.getItem('DeviceId')).toBeUndefined();
    expect(crashlytics.recordError).not.toHaveBeenCalled();
  });

  it('leaves nothing readable in the storage of the browser', async () => {
    await createKeychain().setItem('QelCredentials', {
      accessToken: 'very-secret',
      refreshToken: 'secret',
      expireDateIso: '2999-01-01T00:00:00Z',
      userId: 'ann',
    });
    expect([...texts.values()].map((text) => atob(text)).join()).not.toContain('secret');
    expect([...texts.values()].join()).not.toContain('secret');
    expect(texts.size).toBe(1);
  });

  it.each(['getItem', 'backupKeychainData'] as const)(
    'moves the plain copy of an earlier version with %s',
    async (operation) => {
      const keychain = createKeychain();
      if (operation === 'backupKeychainData') await keychain.setItem('DeviceId', { deviceId: 'old' });
      openTextStore().setItem('DeviceId', '{"deviceId":"old"}');

      await keychain[operation]('DeviceId');

      expect(openTextStore().getItem('DeviceId')).toBeNull();
      expect(await encryptedStore.getItem('DeviceId')).toBe('{"deviceId":"old"}');
      expect(await keychain.getItem('DeviceId')).toEqual({ deviceId: 'old' });
    },
  );

  it('reads the copy, not the previous entry, when the keychain refuses a record', async () => {
    const keychain = createKeychain();
    await keychain.setItem('DeviceId', { deviceId: 'old' });
    vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
      throw new DOMException('full', 'QuotaExceededError');
    });
    await keychain.setItem('DeviceId', { deviceId: 'new' });
    expect(crashlytics.recordError).toHaveBeenCalledExactlyOnceWith(
      new Error('Could not set Velora Credentials on Keychain'),
      'KeychainWithBackupService.setItem',
    );
    expect(await readKeychainEntry('DeviceId')).toBeNull();
    expect(await keychain.getItem('DeviceId')).toEqual({ deviceId: 'new' });
  });
});
