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

/** Turns every response into a server error while the developer menu's switch is on. */
export function simulateFailure(switchKey: string, body: object): ResponseHook {
  const deviceStorage = resolveService('IDeviceStorage');
  return (reply) => {
    const isOn = deviceStorage.getItem<{ enabled?: boolean }>(switchKey)?.enabled === true;
    return isOn ? { ...reply, status: HttpStatusCode.INTERNAL_SERVER_ERROR, data: body } : reply;
  };
}
