import type { ICrashlyticsService } from '@orlenta/lumetra';
import { container } from 'tsyringe';

import { resolveService } from './serviceLocator';

/** Classes by their names: in a minified build a class no longer knows its own. */
export type ServiceClasses = Record<string, new () => object>;

/**
 * Binds every class to the token, in this order. One that cannot be built is reported, and the others serve
 * without it.
 *
 * @example
 * registerList('IAsyncCommandHandler', { SaveHabitCommandHandler, DeleteHabitCommandHandler });
 */
export function registerList(token: string, classes: ServiceClasses): void {
  for (const [name, Service] of Object.entries(classes)) {
    const build = () => {
      try {
        return new Service();
      } catch (failure) {
        const crashlytics = resolveService<ICrashlyticsService>('ICrashlyticsService');
        crashlytics.recordError(failure, `${name}.constructor`);
        return undefined;
      }
    };
    container.register(token, { useFactory: build });
  }
}
