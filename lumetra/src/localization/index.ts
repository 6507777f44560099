export type { LocalizationKey, LocalizationKeys } from './LocalizationKey';
export { useDayjs } from './useDayjs';
