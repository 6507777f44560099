import { getCalendars, getLocales } from 'expo-localization';

/** The device's time zone now, such as "Europe/Istanbul": it changes when the user travels. */
export function getTimeZone(): string {
  return getCalendars()[0].timeZone ?? 'UTC';
}

/** The country that the device is set to, such as "TR"; empty when it names none. */
export function getCountryCode(): string {
  const region = getLocales()[0].regionCode ?? '';
  // "es-419" is the Spanish of a whole continent.
  return /^[A-Z]{2}$/.test(region) ? region : '';
}
