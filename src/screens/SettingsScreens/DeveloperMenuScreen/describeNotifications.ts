import { RepeatFrequency, type ScheduledLocalNotification } from '@orlenta/lumetra';
import dayjs from 'dayjs';

const SEPARATOR = `\n${'-'.repeat(29)}\n`;

function describe({
  notification,
  date,
  repeatFrequency = RepeatFrequency.NONE,
}: ScheduledLocalNotification) {
  const lines = [
    notification.title,
    notification.data?.groupTag,
    dayjs(date).format('MMM D YYYY, ddd HH:mm:ss'),
  ];
  if (repeatFrequency !== RepeatFrequency.NONE) lines.push(`Repeats ${RepeatFrequency[repeatFrequency]}`);
  return lines.join('\n');
}

export const describeNotifications = (scheduled: ScheduledLocalNotification[]) =>
  scheduled.map(describe).join(SEPARATOR);
