import { resolveAllServices, type Services, type ServiceToken } from '@orlenta/lumetra';
import { container } from 'tsyringe';

export { resolveAllServices, resolveService, useAllServices, useService } from '@orlenta/lumetra';

/** Lives beside the root container, so that a reset of that one leaves its services alone. */
export const isolatedContainer = container.createChildContainer();

export function resolveIsolatedService<Token extends ServiceToken>(token: Token): Services[Token] {
  return isolatedContainer.resolve(token);
}

/** The token's last registration, or nothing while the app has none. */
export const findService = <Service>(token: string): Service | undefined =>
  resolveAllServices(token as ServiceToken).at(-1) as Service | undefined;
