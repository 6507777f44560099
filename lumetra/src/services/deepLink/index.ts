export type * from './IDeepLinkService';
