import type { EventParameters } from '@orlenta/platform';

import type { EventName } from '#/constants/events';
import { findService } from '#/services/serviceLocator';

/** Tokens "IEventLogging" and "ISubscriptionLogging". */
export interface IEventLogging {
  logEvent(event: { name: EventName; params?: EventParameters }): void;
}

/** Reports what a person did, as soon as a service for it is bound. */
export function logEvent(name: EventName, params?: EventParameters): void {
  findService<IEventLogging>('IEventLogging')?.logEvent({ name, params });
}

/** Reports it to the service that knows where a new user came from. */
export function logAttributionEvent(name: EventName, params?: EventParameters): void {
  findService<IEventLogging>('ISubscriptionLogging')?.logEvent({ name, params });
}
