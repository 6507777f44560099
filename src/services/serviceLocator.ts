import type { Services, ServiceToken } from '@orlenta/lumetra';
import { container } from 'tsyringe';

export { resolveAllServices, resolveService, useAllServices, useService } from '@orlenta/lumetra';

/** Lives beside the root container, so that a reset of that one leaves its services alone. */
export const isolatedContainer = container.createChildContainer();

export function resolveIsolatedService<Token extends ServiceToken>(token: Token): Services[Token] {
  return isolatedContainer.resolve(token);
}
