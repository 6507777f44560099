import { setChannelsEnabled } from '@orlenta/platform';

import { resolveAllServices } from '../serviceLocator';
import { readLoggingSwitch, writeLoggingSwitch } from './loggingSwitch';
import type { AnalyticEvent, IEventLogging } from './types';

export class EventLoggingService implements IEventLogging {
  private static isEnabled = true;
  private static isInitialized = false;

  private readonly loggers = resolveAllServices('IEventLogger');
  private readonly deciders = resolveAllServices('IEventLoggerDecider');
  private readonly listeners = resolveAllServices('IAnalyticEventListener');
  private readonly filters = resolveAllServices('IEventLoggerFilter');

  constructor() {
    if (EventLoggingService.isInitialized) return;
    EventLoggingService.isInitialized = true;
    void this.init();
  }

  async init(): Promise<void> {
    const isEnabled = await readLoggingSwitch();
    this.apply(isEnabled);
    for (const logger of this.loggers) logger.setEnabled(isEnabled);
  }

  getEnabled(): boolean {
    return EventLoggingService.isEnabled;
  }

  /** The loggers learn the value at the next start. */
  setEnabled(isEnabled: boolean): void {
    this.apply(isEnabled);
    void writeLoggingSwitch(isEnabled);
  }

  logEvent(event: AnalyticEvent): void {
    if (!EventLoggingService.isEnabled) return;
    const decider = this.deciders.find(({ eventName }) => eventName === event.name);
    const loggers = this.filters.reduce(
      (availableLoggers, filter) => filter.getLoggers({ event, availableLoggers }),
      decider?.getLoggers(event) ?? this.loggers,
    );
    for (const logger of loggers) logger.logEvent(event);
    for (const listener of this.listeners) listener.onEventSent(event);
  }

  private apply(isEnabled: boolean): void {
    EventLoggingService.isEnabled = isEnabled;
    // Screen views and user properties do not pass through this service.
    setChannelsEnabled(isEnabled);
  }
}
