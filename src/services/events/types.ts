import type { EventParameters } from '@orlenta/platform';

import type { EventName } from '#/constants/events';

export interface AnalyticEvent {
  readonly name: EventName;
  readonly params?: Readonly<EventParameters>;
}

/** Token "ISubscriptionLogging": the few events that the attribution service receives. */
export interface ISubscriptionLogging {
  init(): Promise<void>;
  logEvent(event: AnalyticEvent): void;
}

/** Token "IEventLogging": takes every event, and decides which loggers receive it. */
export interface IEventLogging extends ISubscriptionLogging {
  getEnabled(): boolean;
  /** The choice is kept across starts. */
  setEnabled(isEnabled: boolean): void;
}

/** Token "ISubscriptionLogger". A logger never throws, and may finish its work later. */
export interface ISubscriptionLogger {
  setEnabled(isEnabled: boolean): void;
  logEvent(event: AnalyticEvent): void;
}

/** Token "IEventLogger". */
export interface IEventLogger extends ISubscriptionLogger {
  readonly identifier: string;
}

/** Token "IEventLoggerDecider": picks the loggers for one event, before the filters run. */
export interface IEventLoggerDecider {
  readonly eventName: EventName;
  getLoggers(event: AnalyticEvent): IEventLogger[];
}

/** Token "IEventLoggerFilter". */
export interface IEventLoggerFilter {
  getLoggers(request: { event: AnalyticEvent; availableLoggers: IEventLogger[] }): IEventLogger[];
}

/** Token "IAnalyticEventListener": receives every dispatched event. */
export interface IAnalyticEventListener {
  onEventSent(event: AnalyticEvent): void;
}

/** Token "IScreenLogger". */
export interface IScreenLogger {
  logScreenView(routeName: string): void;
}
