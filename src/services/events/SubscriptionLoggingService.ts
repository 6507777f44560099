import { resolveAllServices } from '../serviceLocator';
import { readLoggingSwitch } from './loggingSwitch';
import type { AnalyticEvent, ISubscriptionLogging } from './types';

export class SubscriptionLoggingService implements ISubscriptionLogging {
  private static isEnabled = true;
  private static isInitialized = false;

  private readonly loggers = resolveAllServices('ISubscriptionLogger');

  constructor() {
    if (SubscriptionLoggingService.isInitialized) return;
    SubscriptionLoggingService.isInitialized = true;
    void this.init();
  }

  async init(): Promise<void> {
    const isEnabled = await readLoggingSwitch();
    SubscriptionLoggingService.isEnabled = isEnabled;
    for (const logger of this.loggers) logger.setEnabled(isEnabled);
  }

  logEvent(event: AnalyticEvent): void {
    if (!SubscriptionLoggingService.isEnabled) return;
    for (const logger of this.loggers) logger.logEvent(event);
  }
}
