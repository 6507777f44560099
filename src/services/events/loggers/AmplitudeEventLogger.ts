import { amplitude } from '@orlenta/platform';

import { AppConfig } from '#/config/AppConfig';
import { DotEnv } from '#/config/DotEnv';
import { resolveService } from '#/services/serviceLocator';
import { getRemoteConfigIds } from '#/utilities/getRemoteConfigIds';
import { getStartupPerformanceMetrics } from '#/utilities/getStartupPerformanceMetrics';

import type { AnalyticEvent, IEventLogger } from '../types';

amplitude.init(DotEnv.AMPLITUDE_API_KEY);

export class AmplitudeEventLogger implements IEventLogger {
  readonly identifier = 'amplitude';
  private readonly storage = resolveService('IDeviceStorage');

  setEnabled(): void {}

  logEvent({ name, params }: AnalyticEvent): void {
    if (AppConfig.isTest && !this.isEnabledForTest()) return;
    amplitude.logEvent(name, {
      ...params,
      remoteConfigIds: getRemoteConfigIds(),
      startupPerformanceMetrics: getStartupPerformanceMetrics(),
    });
  }

  /** A switch in the developer menu. */
  private isEnabledForTest(): boolean {
    return this.storage.getItem<{ enableForTest?: boolean }>('AmplitudeEntry')?.enableForTest === true;
  }
}
