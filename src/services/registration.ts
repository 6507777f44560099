import type { Services, ServiceToken } from '@orlenta/lumetra';
import { container } from 'tsyringe';

import { resolveService } from './serviceLocator';

type ServiceClass<Token extends ServiceToken> = new () => Services[Token];

/** One instance, built at the first lookup. */
export function registerSingleton<Token extends ServiceToken>(
  token: Token,
  Service: ServiceClass<Token>,
): void {
  container.registerSingleton(token, Service);
}

/** A new instance for every lookup. */
export function registerTransient<Token extends ServiceToken>(
  token: Token,
  Service: ServiceClass<Token>,
): void {
  container.register(token, { useClass: Service });
}

/** Calls the function for every lookup. */
export function registerFactory<Token extends ServiceToken>(
  token: Token,
  build: () => Services[Token],
): void {
  container.register(token, { useFactory: build });
}

/**
 * Appends transient members to the token's list, in this order. A member whose constructor throws is reported and
 * left out. The classes are passed by name because a minified class has lost its own.
 *
 * @example
 * registerList('IAsyncCommandHandler', { SaveHabitCommandHandler, DeleteHabitCommandHandler });
 */
export function registerList<Token extends ServiceToken>(
  token: Token,
  classes: Record<string, ServiceClass<Token>>,
): void {
  for (const [name, Service] of Object.entries(classes)) {
    const build = () => {
      try {
        return new Service();
      } catch (failure) {
        resolveService('ICrashlyticsService').recordError(failure, `${name}.constructor`);
        return undefined;
      }
    };
    container.register(token, { useFactory: build });
  }
}
