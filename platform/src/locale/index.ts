export { getCountryCode, getTimeZone } from './region';
