import { LumetraPubSub } from '@orlenta/lumetra';
import { amplitude } from '@orlenta/platform';

import { AppConfig } from '#/config/AppConfig';
import { DotEnv } from '#/config/DotEnv';
import { ServicesInitializedPubSubData } from '#/messages';
import { resolveService } from '#/services/serviceLocator';
import { getRemoteConfigIds } from '#/utilities/getRemoteConfigIds';
import { getStartupPerformanceMetrics } from '#/utilities/getStartupPerformanceMetrics';

import type { AnalyticEvent, IEventLogger } from '../types';

amplitude.init(DotEnv.AMPLITUDE_API_KEY);

let hasStartFinished = false;
let cachedConfigIds: object | undefined;

function onServicesInitialized(): void {
  hasStartFinished = true;
  cachedConfigIds = undefined;
}

/**
 * The documents change only during a start. Reading them for every event would parse and validate all of them on each
 * tick, and report an invalid one each time.
 */
const remoteConfigIds = () =>
  hasStartFinished ? (cachedConfigIds ??= getRemoteConfigIds()) : getRemoteConfigIds();

export class AmplitudeEventLogger implements IEventLogger {
  readonly identifier = 'amplitude';
  private readonly storage = resolveService('IDeviceStorage');

  constructor() {
    LumetraPubSub.subscribe(ServicesInitializedPubSubData.token, onServicesInitialized);
  }

  setEnabled(): void {}

  logEvent({ name, params }: AnalyticEvent): void {
    if (AppConfig.isTest && !this.isEnabledForTest()) return;
    amplitude.logEvent(name, {
      ...params,
      remoteConfigIds: remoteConfigIds(),
      startupPerformanceMetrics: getStartupPerformanceMetrics(),
    });
  }

  /** A switch in the developer menu. */
  private isEnabledForTest(): boolean {
    return this.storage.getItem('AmplitudeEntry')?.enableForTest === true;
  }
}
