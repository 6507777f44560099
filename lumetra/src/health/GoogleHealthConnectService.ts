/*
 * Reads and writes weight, reads height and adds up steps through the Health Connect client.
 * Unlike Google Fit, the client can list the permissions it was granted, so nothing is stored:
 * `init` derives the connection state from that list, and `connect` uses the same list to skip the
 * consent alert. The data operations therefore name just the module and the connection as checks.
 * Their callbacks turn records, which hold one time and a value in several units, into the common
 * sample shape.
 */
import { healthConnectModule, type HealthConnectModule, type HealthConnectRecords } from '@orlenta/platform';
import dayjs from 'dayjs';

import { LumetraErrorNames } from '../constants';
import { resolveService } from '../container';
import { AndroidHealthService, androidServiceErrors, EARLIEST_SAMPLE } from './AndroidHealthService';
import {
  HealthKitConnectStatus,
  type HealthKitSampleQuery,
  type IHealthKitService,
} from './IHealthKitService';
import { succeeded, toSample } from './results';

const GoogleHealthConnectServiceErrors = androidServiceErrors(
  'GOOGLE.HEALTHCONNECT',
  'Google Health Connect',
);

/**
 * Descending order and a page of one go together: the store itself picks the newest record. With
 * records of 2, 5 and 3 May, just the one of 5 May comes back. The end is computed per call so
 * that recent records are included.
 */
const newestRecord = () => ({
  startTime: EARLIEST_SAMPLE,
  endTime: new Date().toISOString(),
  ascendingOrder: false,
  pageSize: 1,
});

/**
 * A measurement has a single time, so the sample starts and ends at the same moment.
 */
const sampleAt = (time: string, value: number) => toSample({ startDate: time, endDate: time, value });

/**
 * Each record offers its weight in both units, so choosing a property replaces any conversion
 * here.
 */
const toWeightSamples = (records: HealthConnectRecords['Weight'][], isImperial: boolean) =>
  records.map(({ time, weight }) => sampleAt(time, isImperial ? weight?.inPounds : weight?.inKilograms));

/** The health store of Android. It counts as connected once any permission is granted. */
export class GoogleHealthConnectService
  extends AndroidHealthService<HealthConnectModule>
  implements IHealthKitService
{
  /**
   * Read once, when the service is built, so the config getter must be registered before that and
   * later changes to the config have no effect on this instance. Without a configured list the
   * request is made with an empty one.
   */
  private readonly permissions =
    resolveService('IClientConfigGetter').get().googleHealthConnectPermissions ?? [];

  constructor() {
    super({
      name: 'Health Connect',
      kind: 'googleHealthConnect',
      module: healthConnectModule,
      loadTag: 'GoogleHealthConnectService.getGoogleHealthConnectModule',
      consentTexts: 'googleFitConnect',
      errors: GoogleHealthConnectServiceErrors,
      noSampleMessages: {
        Weight: 'Google Health Connect Service Get Most Recent Weight is NaN',
        Height: 'Google Health Connect Service Get Most Recent Height is NaN',
      },
    });
  }

  async init(): Promise<void> {
    try {
      const client = await this.getModule();
      // The order counts: the client must be available and initialized before its permissions are
      // read, and the first false ends the chain. The field is set directly, so restoring a
      // connection publishes no event, whereas `markConnected` does.
      this.isConnected =
        !!client &&
        (await this.isAvailable(client)) &&
        (await client.initialize()) &&
        (await this.isAuthorized(client));
    } catch (error) {
      this.crashlytics.recordError(error, 'GoogleHealthConnectService.init');
      this.isConnected = false;
    }
  }

  getMostRecentWeight() {
    const { isImperial } = this;
    return this.request(['module', 'connection'], async (client) =>
      this.newestWeight(toWeightSamples(await client.readRecords('Weight', newestRecord()), isImperial)),
    );
  }

  getMostRecentHeight() {
    const { isImperial } = this;
    return this.request(['connection', 'module'], async (client) => {
      const records = await client.readRecords('Height', newestRecord());
      const samples = records.map(({ time, height }) => sampleAt(time, height?.inMeters));
      return this.newestHeight(samples, isImperial);
    });
  }

  saveWeight(value: number, date = new Date()) {
    // Fixed before the request starts, so that the number and its unit stay together even if the
    // unit system changes during the checks.
    const unit = this.isImperial ? 'pounds' : 'kilograms';
    return this.request(
      ['module', 'connection'],
      async (client) => {
        await client.insertRecords([
          { recordType: 'Weight', weight: { value, unit }, time: date.toISOString() },
        ]);
        return succeeded(undefined);
      },
      (error) =>
        this.crashlytics.recordError(
          new Error(`Google Health Connect Service Save Weight Error \n${String(error)}`),
          LumetraErrorNames.HealthKitServiceSaveWeight,
        ),
    );
  }

  getDailyStepCountSamples(query: HealthKitSampleQuery) {
    return this.requestSteps(['module', 'connection'], query, async (client) => {
      // The range is widened to whole days in the device's time zone, so that slices begin at
      // midnight and the first and last day are counted in full. A query from 3 May 15:00 to 5 May
      // 09:00 runs from 3 May 00:00 to the end of 5 May and gives three slices of one day. The
      // limit is not sent to the client; `requestSteps` receives it with the query.
      const buckets = await client.aggregateGroupByDuration({
        recordType: 'Steps',
        startTime: dayjs(query.startDate).startOf('day').toISOString(),
        endTime: dayjs(query.endDate).endOf('day').toISOString(),
        sliceDays: query.period || 1,
      });
      return buckets.map(({ startTime, endTime, total }) =>
        toSample({ startDate: startTime, endDate: endTime, value: total }),
      );
    });
  }

  getWeightSamples({ startDate, endDate, limit }: HealthKitSampleQuery) {
    const { isImperial } = this;
    return this.request(['module', 'connection'], async (client) => {
      const records = await client.readRecords('Weight', {
        startTime: startDate.toISOString(),
        endTime: endDate.toISOString(),
        pageSize: limit,
      });
      return succeeded(toWeightSamples(records, isImperial));
    });
  }

  protected async isAvailable(client: HealthConnectModule) {
    try {
      const status = await client.getSdkStatus();
      return status !== 'SDK_UNAVAILABLE' && status !== 'SDK_UNAVAILABLE_PROVIDER_UPDATE_REQUIRED';
    } catch (error) {
      this.recordMissingModule(error, 'googleHealthConnectService.isAvailable');
      return false;
    }
  }

  protected override async getEarlierDecision(client: HealthConnectModule) {
    // Undefined makes `connect` go on to the consent alert. ALREADY_AUTHORIZED skips the alert but
    // still marks the service as connected.
    return (await this.isAuthorized(client)) ? HealthKitConnectStatus.ALREADY_AUTHORIZED : undefined;
  }

  protected async requestPermissions(client: HealthConnectModule) {
    const granted = await client.requestPermission(this.permissions);
    // A partial grant is enough: one permission out of three requested counts as connected, the
    // same rule as in `isAuthorized`.
    return granted.length > 0 ? HealthKitConnectStatus.CONNECTED : HealthKitConnectStatus.ERROR_DETECTED;
  }

  private async isAuthorized(client: HealthConnectModule): Promise<boolean> {
    try {
      // A failure to read the list counts as no permission: `init` then leaves the service
      // unconnected, and `connect` asks the user.
      return (await client.getGrantedPermissions()).length > 0;
    } catch (cause) {
      const error = new Error('Failed to authorize Google Health Connect', { cause });
      this.crashlytics.recordError(error, 'GoogleHealthConnectService.isAuthorized');
      return false;
    }
  }
}
