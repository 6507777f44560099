import { resolveService } from '../../container/LumetraDependencyContainer';
import { HttpStatusCode } from '../http/HttpStatusCode';
import type { ResponseHook } from './LumetraIdentityAPIService';

/** What the developer switch "APIFailSimulator" puts into every answer. */
export const APIFail500SimulatorResponseData = {
  errorCode: 'SIMULATED_500',
  errorMessage: 'Simulated Internal Server Error (500)',
  correlationId: 'SERVICE_ERROR_500_SIMULATED',
  source: 'api',
} as const;

/** Turns every answer into a server failure as long as the developer menu's switch is on. */
export function simulateFailure(switchKey: string, body: object): ResponseHook {
  const deviceStorage = resolveService('IDeviceStorage');
  return (reply) => {
    const isOn = deviceStorage.getItem<{ enabled?: boolean }>(switchKey)?.enabled === true;
    return isOn ? { ...reply, status: HttpStatusCode.INTERNAL_SERVER_ERROR, data: body } : reply;
  };
}
