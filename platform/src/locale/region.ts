import { getCalendars, getLocales } from 'expo-localization';

/** The device's time zone now, such as "Europe/Istanbul": it changes when the user travels. */
export function getTimeZone(): string {
  return getCalendars()[0].timeZone ?? 'UTC';
}

/** The device's country code, such as "TR"; empty when it has none. */
export function getCountryCode(): string {
  const region = getLocales()[0].regionCode ?? '';
  // A region can be numeric and name no country, as in "es-419".
  return /^[A-Z]{2}$/.test(region) ? region : '';
}
