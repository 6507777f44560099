export { HttpStatusCode } from './HttpStatusCode';
export type * from './HttpServiceResponse';
export { LumetraHttpService } from './LumetraHttpService';
export { PromiseRetrier as LumetraPromiseRetrier } from './PromiseRetrier';
