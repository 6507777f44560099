import type { HealthKitFailure, HealthKitSample } from './IHealthKitService';

export type HealthModuleKind = 'healthKit' | 'googleFit' | 'googleHealthConnect';

export const succeeded = <Data>(data: Data) => ({ success: true as const, data });

export const failed = (errorCode: string, errorMessage: string): HealthKitFailure => ({
  success: false,
  data: null,
  errorCode,
  errorMessage,
});

export const getHealthModuleNotInstalledErrorResponse = (kind: HealthModuleKind) =>
  failed(
    'NOT_INSTALLED',
    kind === 'healthKit' ? 'HealthKit is not installed' : 'Google fit is not installed',
  );

export const roundToTenth = (value: number) => Math.round(value * 10) / 10;

export const toSample = (sample: { startDate: string; endDate: string; value: number }): HealthKitSample => ({
  startDate: new Date(sample.startDate),
  endDate: new Date(sample.endDate),
  value: sample.value,
});

/** The newest `limit` samples, oldest first. All of them without a limit. */
export const newestSamples = (samples: HealthKitSample[], limit?: number) =>
  [...samples].sort((a, b) => a.endDate.getTime() - b.endDate.getTime()).slice(limit ? -limit : 0);
