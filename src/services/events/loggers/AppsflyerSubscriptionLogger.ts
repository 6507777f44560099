import { appsFlyer } from '@orlenta/platform';

import { resolveService } from '#/services/serviceLocator';

import type { AnalyticEvent, ISubscriptionLogger } from '../types';

let isEnabled = true;

export class AppsflyerSubscriptionLogger implements ISubscriptionLogger {
  private readonly attribution = resolveService('IAttributionService');
  private readonly crashlytics = resolveService('ICrashlyticsService');

  setEnabled(value: boolean): void {
    isEnabled = value;
  }

  logEvent({ name, params = {} }: AnalyticEvent): void {
    if (!isEnabled) return;
    this.attribution
      .awaitInitialization()
      .then(() => appsFlyer.logEvent(name, params))
      .catch((error: unknown) => this.crashlytics.recordError(error, 'AppsflyerSubscriptionLogger.logEvent'));
  }
}
