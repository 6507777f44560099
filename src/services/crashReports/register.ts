import { sendTelemetryTo } from '@orlenta/platform';
import { container } from 'tsyringe';

import { DotEnv } from '#/config/DotEnv';

import { FirebaseCrashlytics } from './FirebaseCrashlytics';

export function registerCrashlyticsServices(): void {
  sendTelemetryTo(DotEnv.VELORA_APP_API_HOST);
  container.register('ICrashlyticsService', FirebaseCrashlytics);
}
