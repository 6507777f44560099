/*
 * Reads and writes weight and height and reads daily steps through the Google Fit module. The data
 * operations hand `request` or `requestSteps` the names of the checks to pass and a callback that
 * receives the loaded module, then turn the module's answer into a result. Connecting leaves a
 * flag in device storage, which `init` reads back in a later session. For weight and height, the
 * 'authorization' check then finds out at each operation whether that remembered connection still
 * holds.
 */
import { googleFitModule, type GoogleFitModule, type GoogleFitWeightUnit } from '@orlenta/platform';
import dayjs from 'dayjs';

import { LumetraErrorNames } from '../constants';
import { resolveService } from '../container';
import { AndroidHealthService, androidServiceErrors, EARLIEST_SAMPLE } from './AndroidHealthService';
import {
  HealthKitConnectStatus,
  type HealthKitSampleQuery,
  type IHealthKitService,
} from './IHealthKitService';
import { failed, newestSamples, succeeded, toSample } from './results';

const STEP_SOURCE = 'com.google.android.gms:estimated_steps';

const GoogleFitServiceErrors = {
  ...androidServiceErrors('GOOGLE.HEALTHKIT', 'Google Fit'),
  authorizationFailed: () =>
    failed('GOOGLE.HEALTHKIT.AUTHORIZATION_FAILED', 'Authorization with Google Fit failed.'),
  resultSourceNotFound: (source: string, method: string) =>
    failed('GOOGLE.HEALTHKIT.RESULT_SOURCE_NOT_FOUND', `${source} is not found when ${method} is called.`),
};

/**
 * A function and not a constant, because the range has to end at the moment of the call; a stored
 * end would hide samples added later.
 */
const untilNow = () => ({ startDate: EARLIEST_SAMPLE, endDate: new Date().toISOString() });

const toRange = ({ startDate, endDate }: HealthKitSampleQuery) => ({
  startDate: startDate.toISOString(),
  endDate: endDate.toISOString(),
});

/**
 * Adds the 'GoogleFit' entry to the storage types, so that `getItem` and `setItem` below accept
 * the key and check its shape.
 */
declare module '../services/storage/IDeviceStorage' {
  interface StoredEntries {
    GoogleFit: { isConnected?: boolean };
  }
}

/** Google Fit cannot tell whether it was connected, so the service remembers that in device storage. */
export class GoogleFitService extends AndroidHealthService<GoogleFitModule> implements IHealthKitService {
  private readonly deviceStorage = resolveService('IDeviceStorage');
  private readonly scopes: readonly string[];

  constructor({ scopes }: { scopes: readonly string[] }) {
    super({
      name: 'Google Fit',
      kind: 'googleFit',
      module: googleFitModule,
      loadTag: 'GoogleFitService.getGoogleFitModule',
      consentTexts: 'googleFitConnect',
      errors: GoogleFitServiceErrors,
      noSampleMessages: {
        Weight: 'Google Fit Service Get Most Recent Weight is NaN',
        Height: 'Android HealthKit Service Get Most Recent Height is NaN',
      },
    });
    this.scopes = scopes;
  }

  async init(): Promise<void> {
    // The comparison with true turns a missing entry or a missing flag into false. The native
    // module is not touched here and no connected event is published, unlike in `markConnected`.
    this.isConnected = this.deviceStorage.getItem('GoogleFit')?.isConnected === true;
  }

  getMostRecentWeight() {
    // Taken before the request starts, so a change of the unit system during the checks cannot
    // affect this read.
    const unit = this.weightUnit;
    return this.request(['module', 'connection', 'authorization'], async (googleFit) => {
      const samples = await googleFit.getWeightSamples({ ...untilNow(), unit, ascending: false });
      return this.newestWeight(samples.map(toSample));
    });
  }

  getMostRecentHeight() {
    const { isImperial } = this;
    return this.request(['connection', 'authorization', 'module'], async (googleFit) => {
      // The query asks for no order, so `newestHeight` has to go by the dates and not by the
      // position in the list.
      const samples = await googleFit.getHeightSamples(untilNow());
      return this.newestHeight(samples.map(toSample), isImperial);
    });
  }

  saveWeight(value: number, date = new Date()) {
    const unit = this.weightUnit;
    return this.request(
      ['module', 'connection', 'authorization'],
      async (googleFit) => {
        await googleFit.saveWeight({ value, unit, date: date.toISOString() });
        return succeeded(undefined);
      },
      (cause) =>
        this.crashlytics.recordError(
          new Error('Android HealthKit Service Save Weight Error', { cause }),
          LumetraErrorNames.HealthKitServiceSaveWeight,
        ),
    );
  }

  getDailyStepCountSamples(query: HealthKitSampleQuery) {
    return this.requestSteps(['connection', 'module'], query, async (googleFit) => {
      // A missing period and a period of 0 both become one day.
      const sources = await googleFit.getDailyStepCountSamples({
        ...toRange(query),
        bucketUnit: 'DAY',
        bucketInterval: query.period || 1,
      });
      // The answer holds one list of steps per source, and adding several together could count the
      // same steps twice. A missing source is a failure, while an empty list counts as a valid
      // answer without days.
      const days = sources.find(({ source }) => source === STEP_SOURCE)?.steps;
      if (!days) return GoogleFitServiceErrors.resultSourceNotFound(STEP_SOURCE, 'getDailyStepCountSamples');
      return days.map(({ date, value }) => ({
        startDate: dayjs(date).toDate(),
        endDate: dayjs(date).add(1, 'day').toDate(),
        value,
      }));
    });
  }

  getWeightSamples(query: HealthKitSampleQuery) {
    const unit = this.weightUnit;
    return this.request(['connection', 'authorization', 'module'], async (googleFit) => {
      const samples = await googleFit.getWeightSamples({ ...toRange(query), unit });
      return succeeded(newestSamples(samples.map(toSample), query.limit));
    });
  }

  protected async isAvailable(googleFit: GoogleFitModule) {
    try {
      // The `await` matters: without it a rejection would bypass this catch, and `connect` would
      // report ERROR_DETECTED instead of NOT_AVAILABLE.
      return await googleFit.isAvailable();
    } catch (error) {
      this.crashlytics.log('isAvailable', { error });
      return false;
    }
  }

  protected async requestPermissions(googleFit: GoogleFitModule) {
    const { success } = await googleFit.authorize({ scopes: this.scopes });
    return success ? HealthKitConnectStatus.CONNECTED : HealthKitConnectStatus.ERROR_DETECTED;
  }

  protected override markConnected(): void {
    super.markConnected();
    this.deviceStorage.setItem('GoogleFit', { isConnected: true });
  }

  protected override async checkAuthorization() {
    // Undefined lets the operation go on; a failure record becomes its answer.
    return (await this.isAuthorized()) ? undefined : GoogleFitServiceErrors.authorizationFailed();
  }

  private get weightUnit(): GoogleFitWeightUnit {
    return this.isImperial ? 'pound' : 'kg';
  }

  private async isAuthorized(): Promise<boolean> {
    const googleFit = await this.getModule();
    if (!googleFit) return false;
    // When the module does not report itself as authorized, `authorize` runs again with the same
    // scopes. A connection remembered from an earlier session can thus resume without another
    // `connect`.
    if (googleFit.isAuthorized) return true;
    try {
      const { success, message } = await googleFit.authorize({ scopes: this.scopes });
      if (!success)
        this.crashlytics.recordError(new Error(message), LumetraErrorNames.HealthKitServiceAuthorize);
      return success;
    } catch (cause) {
      const error = new Error('Failed to authorize Google Fit', { cause });
      this.crashlytics.recordError(error, 'GoogleFitService.isAuthorized');
      return false;
    }
  }
}
