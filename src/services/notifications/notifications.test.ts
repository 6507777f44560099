import { AwaitableAlert, type IDeviceStorage, LumetraPubSub } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { beforeEach, expect, it, vi } from 'vitest';

import { LocalNotificationGroupTag } from '#/config/remoteConfig/localNotifications';
import { NotificationPermissionClosedPubSubData } from '#/messages';

import { NotificationPermissionController } from './NotificationPermissionController';
import { NotificationPreferencesController } from './NotificationPreferencesController';

vi.mock('@orlenta/lumetra', async (original) => ({ ...(await original<object>()), AwaitableAlert: vi.fn() }));
vi.mock('../events/logEvent');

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

it.each([
  ['granted', 'ACCEPTED'],
  ['default', 'NOT_DETERMINED'],
  ['denied', 'REJECTED'],
])('follows the system where the app has never asked: %s', async (permission, status) => {
  browser.permission = permission;
  expect(await new NotificationPermissionController().getPermissionStatus()).toBe(status);
});

it("asks the system only after a yes to the app's own question", async () => {
  container.registerInstance('ILocalizationService', { localize: String });
  browser.permission = 'default';
  const publish = vi.spyOn(LumetraPubSub, 'publish');
  const permissions = new NotificationPermissionController();

  expect(await permissions.requestPermissionCustom('editor')).toBe('NOT_DETERMINED');
  expect(publish.mock.calls).toEqual([[new NotificationPermissionClosedPubSubData('editor')]]);

  vi.mocked(AwaitableAlert).mockImplementation(async (_title, _text, buttons) => {
    buttons![1]!.onPress!();
    browser.permission = 'granted';
  });
  expect(await permissions.requestPermissionCustom()).toBe('ACCEPTED');
});

it("reports a system prompt that fails after the app's own question, and leaves the permission open", async () => {
  const recordError = vi.fn();
  container.registerInstance('ICrashlyticsService', { recordError });
  container.registerInstance('ILocalizationService', { localize: String });
  browser.permission = 'default';
  const permissions = new NotificationPermissionController();
  const failure = new Error('No activity');
  vi.spyOn(permissions, 'requestPermissionNative').mockRejectedValue(failure);
  vi.mocked(AwaitableAlert).mockImplementation(async (_title, _text, buttons) => buttons![1]!.onPress!());

  expect(await permissions.requestPermissionCustom()).toBe('NOT_DETERMINED');
  expect(recordError.mock.calls).toEqual([[failure, expect.stringContaining('RequestPermissionCustom')]]);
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
