import { LumetraUnitConverter } from '../components/pickers/measurements/LumetraUnitConverter';
import { LumetraErrorNames } from '../constants';
import { HealthService, type HealthStore } from './HealthService';
import type {
  HealthKitFailure,
  HealthKitMeasurement,
  HealthKitSample,
  HealthKitSampleQuery,
  HealthKitServiceResult,
} from './IHealthKitService';
import {
  failed,
  getHealthModuleNotInstalledErrorResponse,
  type HealthModuleKind,
  newestSamples,
  roundToTenth,
  succeeded,
} from './results';

/** The failures that both Android services return, each under its own code prefix. */
export const androidServiceErrors = (codePrefix: string, storeName: string) => ({
  methodDoesNotExist: (method: string) =>
    failed(`${codePrefix}.METHOD_DOES_NOT_EXIST`, `${method} does not exist in ${storeName}.`),
  notConnectedYet: () => failed(`${codePrefix}.NOT_CONNECTED`, `Not connected to ${storeName} yet.`),
  returnedNaN: (method: string) =>
    failed(`${codePrefix}.RETURNED_VALUE_IS_NAN`, `Returned value is NaN for method: ${method}`),
  unexpectedError: () => failed(`${codePrefix}.UNEXPECTED_ERROR`, 'An unexpected error happened.'),
});

interface AndroidHealthStore<Module> extends HealthStore<Module> {
  kind: HealthModuleKind;
  errors: ReturnType<typeof androidServiceErrors>;
  /** Messages of the crash reports for a store without a sample. */
  noSampleMessages: Record<Measure, string>;
}

type Measure = 'Weight' | 'Height';

/** The preconditions of an operation. The first unmet one determines the failure. */
export type Precondition = 'module' | 'connection' | 'authorization';

export const EARLIEST_SAMPLE = '2020-01-01T00:00:00.000Z';

/** What Google Fit and Health Connect share: preconditions, failures, and picking the newest sample. */
export abstract class AndroidHealthService<Module> extends HealthService<Module> {
  protected constructor(private readonly androidStore: AndroidHealthStore<Module>) {
    super(androidStore);
  }

  /** A failure when the store no longer grants access. */
  protected checkAuthorization?(): Promise<HealthKitFailure | undefined>;

  async getBiologicalSex() {
    return this.androidStore.errors.methodDoesNotExist('getBiologicalSex');
  }

  async getAge() {
    return this.androidStore.errors.methodDoesNotExist('getAge');
  }

  /** Runs an operation after its preconditions. An error of the module becomes a failure record. */
  protected async request<Data>(
    preconditions: readonly Precondition[],
    run: (module: Module) => Promise<HealthKitServiceResult<Data>>,
    onError?: (error: unknown) => void,
  ): Promise<HealthKitServiceResult<Data>> {
    const { errors, kind } = this.androidStore;
    let module: Module | undefined;
    try {
      for (const precondition of preconditions) {
        if (precondition === 'connection' && !this.isConnected) return errors.notConnectedYet();
        if (precondition === 'module' && !(module = await this.getModule())) break;
        const refusal = precondition === 'authorization' && (await this.checkAuthorization?.());
        if (refusal) return refusal;
      }
      return module ? await run(module) : getHealthModuleNotInstalledErrorResponse(kind);
    } catch (error) {
      onError?.(error);
      return errors.unexpectedError();
    }
  }

  protected requestSteps(
    preconditions: readonly Precondition[],
    { limit }: HealthKitSampleQuery,
    read: (module: Module) => Promise<HealthKitSample[] | HealthKitFailure>,
  ) {
    return this.request(
      preconditions,
      async (module) => {
        const buckets = await read(module);
        return Array.isArray(buckets) ? succeeded(newestSamples(buckets, limit)) : buckets;
      },
      (error) => {
        this.crashlytics.log('getDailyStepCountSamples', { error });
        this.crashlytics.recordError(error, LumetraErrorNames.HealthKitServiceGetDailyStepCountSamples);
      },
    );
  }

  protected newestWeight(samples: HealthKitSample[]) {
    return this.newest('Weight', samples, roundToTenth);
  }

  protected newestHeight(samplesInMeters: HealthKitSample[], isImperial: boolean) {
    const fromCentimeters = isImperial ? LumetraUnitConverter.convertCentimeterToFeet : Math.round;
    return this.newest('Height', samplesInMeters, (meters) =>
      fromCentimeters(LumetraUnitConverter.convertMeterToCentimeter(meters)),
    );
  }

  private newest(
    measure: Measure,
    samples: HealthKitSample[],
    convert: (value: number) => number,
  ): HealthKitServiceResult<HealthKitMeasurement> {
    const [sample] = newestSamples(samples, 1);
    if (sample && Number.isFinite(sample.value)) {
      return succeeded({ value: convert(sample.value), lastUpdate: sample.endDate });
    }
    const { errors, noSampleMessages } = this.androidStore;
    this.crashlytics.log(`last${measure} is NaN`);
    this.crashlytics.recordError(
      new Error(noSampleMessages[measure]),
      LumetraErrorNames[`HealthKitServiceGetMostRecent${measure}`],
    );
    return errors.returnedNaN(`getMostRecent${measure}`);
  }
}
