export { HttpStatusCode } from './HttpStatusCode';
export type { ApiSettings } from './ApiSettings';
export type * from './HttpServiceResponse';
export { isFault, isOfPreviousUser, isRefusal, isServiceError, NO_REPLY } from './HttpServiceResponse';
export { hasPendingChanges, LumetraHttpService } from './LumetraHttpService';
export { PromiseRetrier as LumetraPromiseRetrier } from './PromiseRetrier';
