export * from './commandHandlers';
export * from './commands';
export { AuthorizedApiService } from './AuthorizedApiService';
export { LumetraIdentityAPIService } from './LumetraIdentityAPIService';
export { LumetraMutex } from './LumetraMutex';
export { APIFail500SimulatorResponseData, type FailureSwitch, simulateFailure } from './simulatedFailure';
export type { AuthTokenReply, AuthTokenRequest, IdentityCredentials, IdentityUser } from './types';
export { watchSignedInPerson, watchSignedInUser } from './watchSignedInUser';
