import { container } from 'tsyringe';

import type { ICrashlyticsService } from '../crashlytics/ICrashlyticsService';

/** Binds a crash-report service that collects its calls in order. */
export function collectCrashReports() {
  const logs: { label: string; data: unknown }[] = [];
  const errors: { message: string; tag: string }[] = [];
  container.registerInstance<ICrashlyticsService>('ICrashlyticsService', {
    log: (label, data) => void logs.push({ label, data }),
    recordError: (error, tag) =>
      void errors.push({ message: String((error as Error)?.message ?? error), tag }),
  });
  return { logs, errors };
}
