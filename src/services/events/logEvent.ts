import type { EventParameters } from '@orlenta/platform';

import type { EventName } from '#/constants/events';
import { resolveAllServices } from '#/services/serviceLocator';

/** Logs an analytics event. Does nothing before the services are bound. */
export function logEvent(name: EventName, params?: EventParameters): void {
  for (const service of resolveAllServices('IEventLogging')) service.logEvent({ name, params });
}

/** Reports it to the attribution service. Callers send the same event with `logEvent` too. */
export function logAttributionEvent(name: EventName, params?: EventParameters): void {
  for (const service of resolveAllServices('ISubscriptionLogging')) service.logEvent({ name, params });
}
