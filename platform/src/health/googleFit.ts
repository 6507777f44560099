import { HostModule } from './HostModule';

export type GoogleFitWeightUnit = 'kg' | 'pound';

interface DateRange {
  startDate: string;
  endDate: string;
}

interface GoogleFitSample extends DateRange {
  value: number;
}

/** Dates are ISO 8601 texts. A failed request rejects. */
export interface GoogleFitModule {
  /** Whether the module holds an authorisation. */
  readonly isAuthorized: boolean;
  isAvailable(): Promise<boolean>;
  authorize(options: { scopes: readonly string[] }): Promise<{ success: boolean; message?: string }>;
  getWeightSamples(
    options: DateRange & { unit: GoogleFitWeightUnit; ascending?: boolean },
  ): Promise<GoogleFitSample[]>;
  /** In metres. */
  getHeightSamples(options: DateRange): Promise<GoogleFitSample[]>;
  saveWeight(sample: { value: number; unit: GoogleFitWeightUnit; date: string }): Promise<void>;
  getDailyStepCountSamples(
    options: DateRange & { bucketUnit: 'DAY'; bucketInterval: number },
  ): Promise<{ source: string; steps: { date: string; value: number }[] }[]>;
}

export const googleFitModule = new HostModule<GoogleFitModule>();
