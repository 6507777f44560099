import { expect, jest, test } from '@jest/globals';
import type { UserInfo } from '@orlenta/contract';
import { Alert, Platform } from 'react-native';

import { clipboard } from '../fakes/expo-clipboard';
import { shake } from '../fakes/expo-sensors';
import notifications, { system } from '../fakes/react-native-notify-kit';
import { eventually, press, see, seeNo, signUp, startApp, takeErrors } from '../support';

test('shaking opens the developer menu, which lists and cancels notifications and signs out', async () => {
  process.env.EXPO_PUBLIC_ENVIRONMENT = `${Platform.OS.toUpperCase()}_DEV`;
  const ann = await signUp();
  await ann.addHabits('Read');
  await startApp({ as: ann });
  await see('Read');
  [3, -3, 3].forEach(shake);

  const { id } = await ann.get<UserInfo>('/api/v1/user');
  await press('button', 'Copy User ID');
  await eventually(() => expect(clipboard.text).toBe(id));

  const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
  system.pending.clear();
  for (const [title, repeatFrequency] of [
    ['Read', 1],
    ['Swim', -1],
  ] as const) {
    system.pending.set(title, {
      notification: { id: title, title, data: { groupTag: 'Habits' } },
      trigger: { type: 0, timestamp: new Date(2031, 2, 4, 8, 30).getTime(), repeatFrequency },
    });
  }
  await press('button', 'See all scheduled notifications');
  await eventually(() =>
    expect(alert.mock.calls[0]?.[1]?.split('\n')).toEqual([
      ...['Read', 'Habits', 'Mar 4 2031, Tue 08:30:00', 'Repeats DAILY'],
      '-----------------------------',
      ...['Swim', 'Habits', 'Mar 4 2031, Tue 08:30:00'],
    ]),
  );

  jest.spyOn(notifications, 'cancelAllNotifications').mockRejectedValueOnce(new Error('Refused'));
  await press('button', 'Cancel all notificaions');
  await see(/Something went wrong/);
  await seeNo('All notifications cleared !');
  expect(takeErrors()).toEqual([expect.stringContaining('LocalNotificationService.cancelAll')]);
  await press('button', 'Cancel all notificaions');
  await eventually(() => expect(system.pending.size).toBe(0));

  await press('button', 'Logout');
  await see(/Sign in\./);
  await seeNo('Developer Menu');
});
