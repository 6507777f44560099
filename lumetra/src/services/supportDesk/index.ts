export type { IZendeskPayloadGetter, ZendeskClientInfo } from './types';
export { ZendeskService } from './ZendeskService';
