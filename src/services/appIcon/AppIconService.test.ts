import { container } from 'tsyringe';
import { afterAll, expect, it, vi } from 'vitest';

import { AppIconConfigDefaults } from '#/config/remoteConfig/defaults';
import { type AppIconConfig, DateType } from '#/config/remoteConfig/documents';

import { AppIconService } from './AppIconService';

const launcher = vi.hoisted(() => ({ icon: 'Default', switches: [] as string[] }));
vi.mock('@orlenta/platform', async (original) => ({
  ...(await original<object>()),
  getAppIcon: async () => launcher.icon,
  async setAppIcon(name = 'Default') {
    launcher.switches.push(name);
    return name;
  },
}));

const deviceZone = process.env.TZ;
afterAll(() => {
  process.env.TZ = deviceZone;
  vi.useRealTimers();
});

const global = { dateType: DateType.global };

// The period is 2024-12-01 00:00 to 2025-01-01 23:59, and the device is at UTC+3.
it.each<[string, Partial<AppIconConfig>, string, string[], string[]?]>([
  ['2024-12-01T00:00', {}, 'Default', []],
  ['2024-12-01T00:01', {}, 'Default', ['Xmas']],
  ['2024-12-24T18:00', {}, 'Xmas', []],
  ['2025-01-01T23:59', {}, 'Xmas', ['Default']],
  ['2024-12-01T02:59', global, 'Default', []],
  ['2025-01-02T02:58', global, 'Default', ['Xmas']],
  ['2024-12-24T18:00', { enabled: false }, 'Xmas', ['Default']],
  ['2024-12-24T18:00', { iconName: 'Easter' }, 'Xmas', ['Default'], ['AppIconService.IconInvalid']],
])('at %s with %o, %s switches to %o', async (now, config, icon, switches, reports = []) => {
  process.env.TZ = 'Europe/Istanbul';
  vi.setSystemTime(new Date(now));
  Object.assign(launcher, { icon, switches: [] });
  const tags: string[] = [];
  container.registerInstance('ICrashlyticsService', {
    recordError: (_: unknown, tag: string) => tags.push(tag),
  });
  container.registerInstance('IRemoteConfigJsonGetter', {
    get: () => ({ ...AppIconConfigDefaults, enabled: true, ...config }),
  });

  const service = new AppIconService();
  await Promise.all([service.init(), service.init()]);
  expect(launcher.switches).toEqual(switches);
  expect(tags).toEqual(reports);
});
