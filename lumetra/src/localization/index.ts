export { getMergedLocalizationFiles } from './getMergedLocalizationFiles';
export type { LocalizationKey, LocalizationKeys, LocalizationKeyWithoutPrefix } from './LocalizationKey';
export { useDayjs } from './useDayjs';
