export type { LocalizationKey, LocalizationKeys } from './LocalizationKey';
