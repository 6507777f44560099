/** What the developer switch "APIFailSimulator" puts into every answer. */
export const APIFail500SimulatorResponseData = {
  errorCode: 'SIMULATED_500',
  errorMessage: 'Simulated Internal Server Error (500)',
  correlationId: 'SERVICE_ERROR_500_SIMULATED',
  source: 'api',
} as const;
