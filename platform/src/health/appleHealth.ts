import { HostModule } from './HostModule';

/** The data types to read and to write. */
export interface AppleHealthPermissions {
  read: readonly string[];
  write: readonly string[];
}

export type AppleHealthWeightUnit = 'gram' | 'pound';

interface AppleHealthSample {
  value: number;
  startDate: string;
  endDate: string;
}

interface SampleRange {
  startDate: string;
  endDate: string;
  limit?: number;
}

/** Dates are ISO 8601 texts. A failed request rejects with `{ code, message }`. */
export interface AppleHealthModule {
  isAvailable(): Promise<boolean>;
  /** One code for each permission: 0 not determined, 1 denied, 2 authorised. */
  getAuthStatus(permissions: AppleHealthPermissions): Promise<{ read: number[]; write: number[] }>;
  /** The system asks the user for the permissions. */
  initHealthKit(permissions: AppleHealthPermissions): Promise<void>;
  getDateOfBirth(): Promise<{ age: number }>;
  getBiologicalSex(): Promise<'unknown' | 'male' | 'female' | 'other'>;
  getLatestWeight(options: { unit: AppleHealthWeightUnit }): Promise<AppleHealthSample>;
  saveWeight(sample: { unit: AppleHealthWeightUnit; value: number; startDate: string }): Promise<void>;
  getLatestHeight(options: { unit: 'meter' | 'inch' }): Promise<AppleHealthSample>;
  /** `period` is the length of a bucket in minutes. */
  getDailyStepCountSamples(options: SampleRange & { period: number }): Promise<AppleHealthSample[]>;
  getWeightSamples(options: SampleRange & { unit: AppleHealthWeightUnit }): Promise<AppleHealthSample[]>;
}

export const appleHealthModule = new HostModule<AppleHealthModule>();
