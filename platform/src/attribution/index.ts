export { appsFlyer } from './appsFlyer';
export type { AttributionOptions, ConversionResult, DeepLinkResult, SubNumber } from './types';
