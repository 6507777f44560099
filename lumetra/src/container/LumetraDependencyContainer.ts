import { crashReports } from '@orlenta/platform';
import { useState } from 'react';
import { container } from 'tsyringe';

import type { Services, ServiceToken } from './Services';

/**
 * Looks services up by token. The host app binds the classes.
 *
 * @example
 * private readonly storage = resolveService('IDeviceStorage');
 */
export class LumetraDependencyContainer {
  private static instance?: LumetraDependencyContainer;

  static getInstance(): LumetraDependencyContainer {
    return (LumetraDependencyContainer.instance ??= new LumetraDependencyContainer());
  }

  /** The token's last registration; throws when there is none. */
  resolveService<Token extends ServiceToken>(token: Token): Services[Token] {
    return container.resolve(token);
  }

  /**
   * Every registration in its order. A constructor that throws is reported and gives an empty list. A factory may
   * return nothing to leave only its own member out.
   */
  resolveAllServices<Token extends ServiceToken>(token: Token): Services[Token][] {
    if (!container.isRegistered(token)) return [];
    try {
      return container.resolveAll<Services[Token]>(token).filter((service) => service !== undefined);
    } catch (error) {
      // Not through "ICrashlyticsService": that may be the service that cannot be built.
      crashReports.recordError(error, `resolveAllServices.${token}`);
      return [];
    }
  }
}

const { resolveService, resolveAllServices } = LumetraDependencyContainer.getInstance();
export { resolveAllServices, resolveService };

/** Resolves a service on the first render and keeps it while the component is mounted. */
export function useService<Token extends ServiceToken>(token: Token): Services[Token] {
  return useState(() => resolveService(token))[0];
}

/** As `useService`, for every registration of the token. */
export function useAllServices<Token extends ServiceToken>(token: Token): Services[Token][] {
  return useState(() => resolveAllServices(token))[0];
}
