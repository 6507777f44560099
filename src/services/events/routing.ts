import { BrazeLoggerEvents, type EventName, Events } from '#/constants/events';

import { resolveAllServices } from '../serviceLocator';
import type { IEventLogger, IEventLoggerDecider, IEventLoggerFilter } from './types';

/** Firebase reserves the name "first_open" for an event of its own. */
export class FirstOpenEventDecider implements IEventLoggerDecider {
  readonly eventName = Events.FIRST_OPEN;

  getLoggers(): IEventLogger[] {
    return resolveAllServices('IEventLogger').filter(({ identifier }) => identifier !== 'firebase');
  }
}

/** A filter that keeps every other event away from one logger. */
const onlyEvents = (loggerIdentifier: string, eventNames: readonly EventName[]) =>
  class implements IEventLoggerFilter {
    readonly getLoggers: IEventLoggerFilter['getLoggers'] = ({ event, availableLoggers }) =>
      eventNames.includes(event.name)
        ? availableLoggers
        : availableLoggers.filter(({ identifier }) => identifier !== loggerIdentifier);
  };

export const FacebookEventLoggerFilter = onlyEvents('facebook', [Events.ONBOARDING_COMPLETE, Events.SIGN_IN]);
export const BrazeEventLoggerFilter = onlyEvents('braze', BrazeLoggerEvents);
