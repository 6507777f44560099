import type { EventParameters } from '@orlenta/platform';

import type { EventName } from '#/constants/events';
import { resolveAllServices } from '#/services/serviceLocator';

/** Token "IEventLogging". */
export interface IEventLogging {
  logEvent(event: { name: EventName; params?: EventParameters }): void;
}

/** Reports what a person did, as soon as a service for it is bound. */
export function logEvent(name: EventName, params?: EventParameters): void {
  resolveAllServices<IEventLogging>('IEventLogging').at(-1)?.logEvent({ name, params });
}
