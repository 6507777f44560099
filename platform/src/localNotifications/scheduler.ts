import notifee, {
  AndroidImportance,
  AndroidNotificationSetting,
  AndroidVisibility,
  type Event,
  EventType,
  type Notification,
  RepeatFrequency as SystemRepeat,
  type TimestampTrigger,
  TriggerType,
} from 'react-native-notify-kit';

import { isFirstTimeInProcess } from '../restart/processMemory';
import { systemName } from '../system';
import { nextDailyTime } from './nextDailyTime';
import {
  type LocalNotification,
  type NotificationChannel,
  type NotificationScheduler,
  type PendingNotification,
  RepeatFrequency,
} from './types';

const fromSystem = ({ id = '', title = '', body, data }: Notification): LocalNotification => ({
  id,
  title,
  body,
  data: data as LocalNotification['data'],
});

async function getPending(): Promise<PendingNotification[]> {
  return (await notifee.getTriggerNotifications()).map(({ notification, trigger }) => {
    const { timestamp, repeatFrequency } = trigger as TimestampTrigger;
    const date = new Date(Number(timestamp));
    const isDaily = repeatFrequency === SystemRepeat.DAILY;
    return {
      notification: fromSystem(notification),
      // Android moves the time stamp of a repeat on with every delivery, and iOS keeps the first one.
      date: isDaily && systemName === 'ios' ? nextDailyTime(date, new Date()) : date,
      repeatFrequency: isDaily ? RepeatFrequency.DAILY : undefined,
    };
  });
}

/** For `modules/local-time-notifications`, which moves the notification when the time zone has changed on Android. */
const localTimeOf = (date: Date): string =>
  new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, -1);

async function createTrigger(
  { notification, date, repeatFrequency }: PendingNotification,
  { id: channelId, sound }: NotificationChannel,
): Promise<void> {
  const settings = await notifee.getNotificationSettings();
  const allowsExactAlarms = settings.android.alarm === AndroidNotificationSetting.ENABLED;
  await notifee.createTriggerNotification(
    {
      ...notification,
      data: { ...notification.data, localTime: localTimeOf(date) },
      android: {
        channelId,
        sound,
        smallIcon: 'ic_notification',
        pressAction: { id: 'MainActivity', launchActivity: 'default' },
      },
      ios: { sound },
    },
    {
      type: TriggerType.TIMESTAMP,
      timestamp: date.getTime(),
      repeatFrequency: repeatFrequency === RepeatFrequency.DAILY ? SystemRepeat.DAILY : SystemRepeat.NONE,
      // Where exact alarms are not allowed, the library sets an inexact one.
      ...(allowsExactAlarms && { alarmManager: { allowWhileIdle: true } }),
    },
  );
}

/**
 * On iOS the daily repeats fill all free places, so single notifications that follow would exceed the limit.
 * Creating one of the repeats again makes the library share out the places anew.
 */
async function shrinkRepeats(channel: NotificationChannel): Promise<void> {
  const repeat = (await getPending()).find(
    ({ repeatFrequency }) => repeatFrequency === RepeatFrequency.DAILY,
  );
  if (repeat) await createTrigger(repeat, channel);
}

let lastChange: Promise<void> = Promise.resolve();

/** Changes run one at a time, so that `shrinkRepeats` never brings back what has just been cancelled. */
function runExclusive(change: () => Promise<void>): Promise<void> {
  return (lastChange = lastChange.then(change, change));
}

export const scheduler: NotificationScheduler = {
  async createChannel({ id, sound }, name) {
    // Otherwise the library takes presses on remote pushes for its own on iOS.
    await notifee.setNotificationConfig({ ios: { handleRemoteNotifications: false } });
    await notifee.createChannel({
      id,
      name,
      sound,
      importance: AndroidImportance.HIGH,
      visibility: AndroidVisibility.PUBLIC,
    });
  },

  schedule: (entry, channel) =>
    runExclusive(async () => {
      await createTrigger(entry, channel);
      if (systemName === 'ios' && entry.repeatFrequency !== RepeatFrequency.DAILY)
        await shrinkRepeats(channel);
    }),

  getPending,

  cancel: (ids) =>
    runExclusive(async () => (ids.length > 0 ? notifee.cancelTriggerNotifications(ids) : undefined)),

  cancelAll: () => runExclusive(() => notifee.cancelAllNotifications()),

  onPress(listener) {
    const onEvent = ({ type, detail }: Event) => {
      if (type === EventType.PRESS && detail.notification) listener(fromSystem(detail.notification));
    };
    notifee.onForegroundEvent(onEvent);
    notifee.onBackgroundEvent(async (event) => onEvent(event));
  },

  async getLaunchNotification() {
    // Later presses arrive as events. After a restart of the JavaScript, the system would give the last of them.
    if (!isFirstTimeInProcess('getLaunchNotification')) return undefined;
    const launch = await notifee.getInitialNotification();
    return launch ? fromSystem(launch.notification) : undefined;
  },
};
