export { LumetraIdentityAPIService } from './LumetraIdentityAPIService';
export { LumetraMutex } from './LumetraMutex';
export type { AuthTokenReply, AuthTokenRequest, IdentityCredentials, IdentityUser } from './types';
