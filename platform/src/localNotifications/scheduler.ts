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

import { type LocalNotification, type NotificationScheduler, RepeatFrequency } from './types';

const fromSystem = ({ id = '', title = '', body, data }: Notification): LocalNotification => ({
  id,
  title,
  body,
  data: data as LocalNotification['data'],
});

export const scheduler: NotificationScheduler = {
  async createChannel({ id, sound }) {
    // Otherwise the library takes presses on remote pushes for its own on iOS.
    await notifee.setNotificationConfig({ ios: { handleRemoteNotifications: false } });
    await notifee.createChannel({
      id,
      name: id,
      sound,
      importance: AndroidImportance.HIGH,
      visibility: AndroidVisibility.PUBLIC,
    });
  },

  async schedule({ notification, date, repeatFrequency }, { id: channelId, sound }) {
    const settings = await notifee.getNotificationSettings();
    const allowsExactAlarms = settings.android.alarm === AndroidNotificationSetting.ENABLED;
    await notifee.createTriggerNotification(
      {
        ...notification,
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
        // Without this option the library falls back to an inexact alarm.
        ...(allowsExactAlarms && { alarmManager: { allowWhileIdle: true } }),
      },
    );
  },

  async getPending() {
    return (await notifee.getTriggerNotifications()).map(({ notification, trigger }) => {
      const { timestamp, repeatFrequency } = trigger as TimestampTrigger;
      return {
        notification: fromSystem(notification),
        date: new Date(Number(timestamp)),
        repeatFrequency: repeatFrequency === SystemRepeat.DAILY ? RepeatFrequency.DAILY : undefined,
      };
    });
  },

  async cancel(ids) {
    if (ids.length > 0) await notifee.cancelTriggerNotifications(ids);
  },

  cancelAll: () => notifee.cancelAllNotifications(),

  onPress(listener) {
    const onEvent = ({ type, detail }: Event) => {
      if (type === EventType.PRESS && detail.notification) listener(fromSystem(detail.notification));
    };
    notifee.onForegroundEvent(onEvent);
    notifee.onBackgroundEvent(async (event) => onEvent(event));
  },

  async getLaunchNotification() {
    const launch = await notifee.getInitialNotification();
    return launch ? fromSystem(launch.notification) : undefined;
  },
};
