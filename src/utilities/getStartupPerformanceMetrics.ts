import { resolveIsolatedService } from '#/services/serviceLocator';

const MEASUREMENTS = {
  native_startup: 'native-startup',
  service_initialization: 'service-initialization',
  splash_close: 'splash-close',
} as const;

/** The start-up durations measured so far, in milliseconds; null when there is none. */
export function getStartupPerformanceMetrics(): Partial<Record<keyof typeof MEASUREMENTS, number>> | null {
  const service = resolveIsolatedService('IStartupPerformanceMeasurementService');
  const measured = Object.entries(MEASUREMENTS)
    .map(([field, name]) => [field, service.getMeasuredDuration(name)] as const)
    .filter(([, duration]) => duration);
  return measured.length > 0 ? Object.fromEntries(measured) : null;
}
