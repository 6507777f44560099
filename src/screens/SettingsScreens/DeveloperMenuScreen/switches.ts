import type { FailureSwitch, StoredEntries, StoredKey } from '@orlenta/lumetra';

import { resolveService } from '#/services/serviceLocator';

export interface DeveloperSwitch {
  label: string;
  read(): boolean;
  write(isOn: boolean): void;
  /** Shown after a change. */
  messages?: { on: string; off: string };
}

const SHORT_FETCH_INTERVAL_MS = 120_000;

const storage = () => resolveService('IDeviceStorage');

/** Stores the record while the switch is on, and removes it otherwise. */
const writeOrRemove =
  <Key extends StoredKey>(key: Key, record: StoredEntries[Key]) =>
  (isOn: boolean) =>
    isOn ? storage().setItem(key, record) : storage().removeItem(key);

const failureSimulator = (key: FailureSwitch) => ({
  read: () => storage().getItem(key)?.enabled === true,
  write: writeOrRemove(key, { enabled: true }),
});

export const SWITCHES: readonly DeveloperSwitch[] = [
  {
    label: 'Simulate Server Failure (500) for Identity API Calls',
    ...failureSimulator('OnlyIdentityAPIFailSimulatorEntry'),
    messages: {
      on: 'Identity API fail simülasyonu aktifleştirildi. Identity API istekleri 500 dönecek şekilde simüle ediliyor.',
      off: 'Identity API fail simülasyonu kapatıldı. Identity istekler normal şekilde çalışmaya devam ediyor.',
    },
  },
  {
    label: 'Simulate Server Failure (500) for All API Calls',
    ...failureSimulator('APIFailSimulator'),
    messages: {
      on: 'API fail simülasyonu aktifleştirildi. Tüm API istekleri 500 dönecek şekilde simüle ediliyor.',
      off: 'API fail simülasyonu kapatıldı. Tüm istekler normal şekilde çalışmaya devam ediyor.',
    },
  },
  {
    label: 'Reduce Firebase Cache Interval',
    read: () => !!storage().getItem('Firebase')?.minFetchInterval,
    write: writeOrRemove('Firebase', { minFetchInterval: SHORT_FETCH_INTERVAL_MS }),
    messages: {
      on: 'Firebase Cache Interval is set to 2 minutes',
      off: 'Firebase Cache Interval is set to default',
    },
  },
  {
    label: 'Enable Amplitude Events Test',
    read: () => !!storage().getItem('AmplitudeEntry')?.enableForTest,
    write: (enableForTest) => storage().setItem('AmplitudeEntry', { enableForTest }),
  },
  {
    label: 'Event Logging',
    read: () => resolveService('IEventLogging').getEnabled(),
    write: (isOn) => resolveService('IEventLogging').setEnabled(isOn),
  },
];
