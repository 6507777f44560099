import { resolveService } from '../../container/LumetraDependencyContainer';
import { HttpStatusCode } from '../http/HttpStatusCode';
import type { ResponseHook } from './TokenRenewal';

/** The response body while the developer switch "APIFailSimulator" is on. */
export const APIFail500SimulatorResponseData = {
  errorCode: 'SIMULATED_500',
  errorMessage: 'Simulated Internal Server Error (500)',
  correlationId: 'SERVICE_ERROR_500_SIMULATED',
  source: 'api',
} as const;

declare module '../storage/IDeviceStorage' {
  interface StoredEntries {
    APIFailSimulator: { enabled?: boolean };
    /** For the identity client alone. */
    OnlyIdentityAPIFailSimulatorEntry: { enabled?: boolean };
  }
}

export type FailureSwitch = 'APIFailSimulator' | 'OnlyIdentityAPIFailSimulatorEntry';

/** Turns every response into a server error while the developer menu's switch is on. */
export function simulateFailure(switchKey: FailureSwitch, body: object): ResponseHook {
  const deviceStorage = resolveService('IDeviceStorage');
  return (reply) => {
    const isOn = deviceStorage.getItem(switchKey)?.enabled === true;
    return isOn ? { ...reply, status: HttpStatusCode.INTERNAL_SERVER_ERROR, data: body } : reply;
  };
}
