import { getCalendars } from 'expo-localization';

/** Whether the device writes 15:04 and not 3:04 PM. */
export function uses24HourClock(): boolean {
  return getCalendars()[0].uses24hourClock ?? true;
}
