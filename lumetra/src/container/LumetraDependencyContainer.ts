import { useState } from 'react';
import { container } from 'tsyringe';

/**
 * The design system's only road to services. The host app binds the classes; the package asks by token.
 *
 * @example
 * private readonly storage = resolveService<IDeviceStorage>('IDeviceStorage');
 */
export default class LumetraDependencyContainer {
  private static instance?: LumetraDependencyContainer;

  static getInstance(): LumetraDependencyContainer {
    return (LumetraDependencyContainer.instance ??= new LumetraDependencyContainer());
  }

  /** The token's last registration; throws when there is none. */
  resolveService<Service>(token: string): Service {
    return container.resolve<Service>(token);
  }

  /** Every registration in its order, or an empty list when there is none or one cannot be built. */
  resolveAllServices<Service>(token: string): Service[] {
    try {
      return container.resolveAll<Service>(token);
    } catch {
      return [];
    }
  }
}

export const { resolveService, resolveAllServices } = LumetraDependencyContainer.getInstance();

/** Looks a service up when the component first renders and keeps it as long as the component lives. */
export function useService<Service>(token: string): Service {
  return useState(() => resolveService<Service>(token))[0];
}

/** As `useService`, for every registration of the token. */
export function useAllServices<Service>(token: string): Service[] {
  return useState(() => resolveAllServices<Service>(token))[0];
}
