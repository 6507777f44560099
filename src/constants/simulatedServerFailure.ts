export { APIFail500SimulatorResponseData } from '@orlenta/lumetra';

/** What the developer switch "OnlyIdentityAPIFailSimulatorEntry" puts into the responses of the identity API. */
export const IdentityAPIFail500SimulatorResponseData = {
  errorCode: 'IDENTITY_SIMULATED_500',
  errorMessage: 'Identitiy Simulated Internal Server Error (500)',
  correlationId: 'IDENTITY_SERVICE_ERROR_500_SIMULATED',
  source: 'api',
} as const;
