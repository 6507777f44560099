import type { IDeviceStorage } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { beforeEach, expect, it, vi } from 'vitest';

import { LocalNotificationGroupTag } from '#/config/remoteConfig/localNotifications';

import { NotificationPermissionController } from './NotificationPermissionController';
import { NotificationPreferencesController } from './NotificationPreferencesController';

const browser = { permission: 'default', requestPermission: async () => browser.permission };
vi.stubGlobal('Notification', browser);

beforeEach(() => {
  const records = new Map<string, object | null>();
  container.registerInstance<Partial<IDeviceStorage>>('IDeviceStorage', {
    getItem: <Value>(key: string) => (records.get(key) ?? null) as Value | null,
    setItem: (key, value) => void records.set(key, value),
  });
});

it('asks until the answer is yes, and as long as the system still asks', async () => {
  const permissions = new NotificationPermissionController();
  const answers: string[] = [];
  for (const answer of ['default', 'granted', 'denied']) {
    answers.push(await permissions.getPermissionStatus());
    browser.permission = answer;
    answers.push(await permissions.requestPermissionNative());
  }
  answers.push(await permissions.getPermissionStatus());
  expect(answers).toEqual([
    ...['NOT_DETERMINED', 'REJECTED'],
    ...['NOT_DETERMINED', 'ACCEPTED'],
    ...['ACCEPTED', 'REJECTED', 'REJECTED'],
  ]);
});

it('switches one group and leaves the others on', () => {
  const preferences = new NotificationPreferencesController();
  const groups = Object.values(LocalNotificationGroupTag);
  const enabled = () => groups.filter((group) => preferences.getIsEnabledForGroup(group));

  expect(enabled()).toEqual(groups);
  preferences.disablePermissionsForGroup(LocalNotificationGroupTag.DailyTipsAndMotivation);
  preferences.disableUncontrollableNotifications();
  expect(enabled()).toEqual([LocalNotificationGroupTag.HabitReminders]);
});
