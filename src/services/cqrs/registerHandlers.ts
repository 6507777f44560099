import type { ICrashlyticsService } from '@orlenta/lumetra';
import { container } from 'tsyringe';

import { resolveService } from '../serviceLocator';

/** The classes by their names: in a minified build a class no longer knows its own. */
export type HandlerClasses = Record<string, new () => { readonly identifier: string }>;

/** Binds every class to the token. One that cannot be built is reported, and the others serve without it. */
export function registerHandlers(token: string, classes: HandlerClasses): void {
  for (const [name, Handler] of Object.entries(classes)) {
    container.register(token, {
      useFactory: () => {
        try {
          return new Handler();
        } catch (failure) {
          resolveService<ICrashlyticsService>('ICrashlyticsService').recordError(
            failure,
            `${name}.constructor`,
          );
          return undefined;
        }
      },
    });
  }
}
