import { useState } from 'react';
import { container } from 'tsyringe';

/** Lives beside the root container, so that a reset of that one leaves its services alone. */
export const isolatedContainer = container.createChildContainer();

/** The token's last registration; throws when there is none. */
export function resolveService<Service>(token: string): Service {
  return container.resolve<Service>(token);
}

export function resolveIsolatedService<Service>(token: string): Service {
  return isolatedContainer.resolve<Service>(token);
}

/** Every registration in its order, or an empty list when there is none or one cannot be built. */
export function resolveAllServices<Service>(token: string): Service[] {
  try {
    return container.resolveAll<Service>(token);
  } catch {
    return [];
  }
}

/** The token's last registration, or nothing while the app has none. */
export const findService = <Service>(token: string): Service | undefined =>
  resolveAllServices<Service>(token).at(-1);

/** Looks a service up when the component first renders and keeps it as long as the component lives. */
export function useService<Service>(token: string): Service {
  return useState(() => resolveService<Service>(token))[0];
}

export function useAllServices<Service>(token: string): Service[] {
  return useState(() => resolveAllServices<Service>(token))[0];
}
