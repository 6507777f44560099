export type { ILocalizationSource } from './ILocalizationSource';
