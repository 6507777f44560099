import type { StoredKey } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

import { fakeLocalStorage } from '#/testing/fakeLocalStorage';

import { MmkvStorage } from './MmkvStorage';

const crashlytics = { recordError: vi.fn(), log: vi.fn() };

beforeEach(() => {
  vi.clearAllMocks();
  container.registerInstance('ICrashlyticsService', crashlytics);
  vi.stubGlobal('localStorage', fakeLocalStorage());
});
afterEach(() => vi.unstubAllGlobals());

describe('MmkvStorage', () => {
  it('gives every instance the same records, as JSON keeps them', () => {
    new MmkvStorage().setItem('AppDate', { firstOpenDateIso: new Date(0), last: undefined } as object);
    expect(new MmkvStorage().getItem('AppDate')).toEqual({ firstOpenDateIso: '1970-01-01T00:00:00.000Z' });
    expect(new MmkvStorage().getItem('AppDate')).not.toHaveProperty('last');
    new MmkvStorage().removeItem('AppDate');
    expect(new MmkvStorage().getItem('AppDate')).toBeNull();
    expect(crashlytics.recordError).not.toHaveBeenCalled();
  });

  it.each([
    ['Language', 5, '[MmkvStorage] Type of the data must be object!'],
    ['Language', 'en', '[MmkvStorage] Type of the data must be object!'],
    ['Language', undefined, '[MmkvStorage] Type of the data must be object!'],
    [7, {}, '[MmkvStorage] Type of the key must be string!'],
  ])('refuses the key %s with the data %s', (key, data, message) => {
    expect(() => new MmkvStorage().setItem(key as StoredKey, data as object)).toThrow(message);
  });

  it('accepts null', () => {
    new MmkvStorage().setItem('Language', null);
    expect(new MmkvStorage().getItem('Language')).toBeNull();
  });

  it('returns null for a damaged record and reports it', () => {
    localStorage.setItem('Language', '{"tag":');
    expect(new MmkvStorage().getItem('Language')).toBeNull();
    expect(crashlytics.recordError).toHaveBeenCalledExactlyOnceWith(
      expect.any(SyntaxError),
      'MmkvStorage.getItem',
    );
  });

  it('goes on in memory when the browser storage is full, and reports that once, without the records', () => {
    vi.stubGlobal('localStorage', {
      ...fakeLocalStorage(),
      setItem() {
        throw new DOMException('full', 'QuotaExceededError');
      },
    });
    new MmkvStorage().setItem('StreakDateLog', { lastStreakDateIso: 'private' });
    new MmkvStorage().setItem('Language', { tag: 'tr' });
    expect(new MmkvStorage().getItem('StreakDateLog')).toEqual({ lastStreakDateIso: 'private' });
    expect(new MmkvStorage().getItem('Language')).toEqual({ tag: 'tr' });
    expect(crashlytics.recordError).toHaveBeenCalledExactlyOnceWith(
      new Error('MMKV setString returns false'),
      'MmkvStorage.setItem',
    );
    expect(crashlytics.log.mock.calls).toEqual([
      ['setItem context', { key: 'StreakDateLog', result: false }],
    ]);
  });
});
