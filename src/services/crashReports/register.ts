import { sendTelemetryTo } from '@orlenta/platform';

import { DotEnv } from '#/config/DotEnv';

import { registerTransient } from '../registration';
import { FirebaseCrashlytics } from './FirebaseCrashlytics';

export function registerCrashlyticsServices(): void {
  sendTelemetryTo(DotEnv.VELORA_APP_API_HOST);
  registerTransient('ICrashlyticsService', FirebaseCrashlytics);
}
