import { appleHealthModule, type AppleHealthModule, type AppleHealthPermissions } from '@orlenta/platform';

import { LumetraUnitConverter } from '../components/pickers/measurements/LumetraUnitConverter';
import { LumetraErrorNames } from '../constants';
import { LumetraGender } from '../enumerations';
import { HealthService } from './HealthService';
import {
  HealthKitConnectStatus,
  type HealthKitSampleQuery,
  type HealthKitServiceResult,
  type IHealthKitService,
} from './IHealthKitService';
import {
  failed,
  getHealthModuleNotInstalledErrorResponse,
  roundToTenth,
  succeeded,
  toSample,
} from './results';

enum HealthKitAuthorizationStatus {
  NotDetermined = 0,
  SharingDenied = 1,
  SharingAuthorized = 2,
}

const { NotDetermined, SharingDenied, SharingAuthorized } = HealthKitAuthorizationStatus;

const MINUTES_PER_DAY = 1440;

const GENDERS = { male: LumetraGender.Male, female: LumetraGender.Female, other: LumetraGender.Other };

const GRAMS = {
  unit: 'gram',
  fromStore: (grams: number) => LumetraUnitConverter.convertGramToKilogram(grams, 1),
  toStore: LumetraUnitConverter.convertKilogramToGram,
} as const;
const POUNDS = { unit: 'pound', fromStore: roundToTenth, toStore: (pounds: number) => pounds } as const;
const METERS = { unit: 'meter', fromStore: LumetraUnitConverter.convertMeterToCentimeter } as const;
const INCHES = { unit: 'inch', fromStore: LumetraUnitConverter.convertInchToFeet } as const;

const asJsonError = (error: unknown) => (error instanceof Error ? error : new Error(JSON.stringify(error)));

const toRange = ({ startDate, endDate, limit }: HealthKitSampleQuery) => ({
  startDate: startDate.toISOString(),
  endDate: endDate.toISOString(),
  limit,
});

/** The health store of iOS. Reads do not check the connection: the store's own permissions decide. */
export class AppleHealthService extends HealthService<AppleHealthModule> implements IHealthKitService {
  private readonly permissions: AppleHealthPermissions;

  constructor({ permissions }: { permissions: AppleHealthPermissions }) {
    super({
      name: 'Apple Health',
      module: appleHealthModule,
      loadTag: 'AppleHealthService.getHealthKitModule',
      consentTexts: 'appleHealthConnect',
    });
    this.permissions = permissions;
  }

  async init(): Promise<void> {
    try {
      const healthKit = await this.getModule();
      this.isConnected =
        !!healthKit &&
        (await this.isAvailable(healthKit)) &&
        (await this.getAuthorizationStatus(healthKit)) === SharingAuthorized;
    } catch (error) {
      this.crashlytics.recordError(error, LumetraErrorNames.HealthKitServiceInit);
      this.isConnected = false;
    }
  }

  getAge() {
    return this.request(
      async (healthKit) => succeeded((await healthKit.getDateOfBirth()).age),
      LumetraErrorNames.HealthKitServiceGetAge,
    );
  }

  getBiologicalSex() {
    return this.request(async (healthKit) => {
      const sex = await healthKit.getBiologicalSex();
      return sex === 'unknown'
        ? failed('APPLE.HEALTHKIT.GENDERNOTSET', 'Gender is not set on Apple Health')
        : succeeded(GENDERS[sex]);
    }, LumetraErrorNames.HealthKitServiceGetBiologicalSex);
  }

  getMostRecentWeight() {
    const { unit, fromStore } = this.isImperial ? POUNDS : GRAMS;
    return this.request(
      async (healthKit) => {
        const { value, endDate } = await healthKit.getLatestWeight({ unit });
        return succeeded({ value: fromStore(value), lastUpdate: new Date(endDate) });
      },
      LumetraErrorNames.HealthKitServiceGetMostRecentWeight,
      asJsonError,
    );
  }

  saveWeight(value: number, date = new Date()) {
    const { unit, toStore } = this.isImperial ? POUNDS : GRAMS;
    return this.request(
      async (healthKit) => {
        await healthKit.saveWeight({ unit, value: toStore(value), startDate: date.toISOString() });
        return succeeded(undefined);
      },
      LumetraErrorNames.HealthKitServiceSaveWeight,
      asJsonError,
    );
  }

  getMostRecentHeight() {
    const { unit, fromStore } = this.isImperial ? INCHES : METERS;
    return this.request(async (healthKit) => {
      const { value, endDate } = await healthKit.getLatestHeight({ unit });
      return succeeded({ value: fromStore(value), lastUpdate: new Date(endDate) });
    }, LumetraErrorNames.HealthKitServiceGetMostRecentHeight);
  }

  getDailyStepCountSamples(query: HealthKitSampleQuery) {
    return this.request(async (healthKit) => {
      const period = (query.period || 1) * MINUTES_PER_DAY;
      const buckets = await healthKit.getDailyStepCountSamples({ ...toRange(query), period });
      return succeeded(buckets.map(toSample));
    }, LumetraErrorNames.HealthKitServiceGetDailyStepCountSamples);
  }

  getWeightSamples(query: HealthKitSampleQuery) {
    const { unit, fromStore } = this.isImperial ? POUNDS : GRAMS;
    return this.request(async (healthKit) => {
      const samples = await healthKit.getWeightSamples({ ...toRange(query), unit });
      return succeeded(samples.map((sample) => toSample({ ...sample, value: fromStore(sample.value) })));
    });
  }

  protected isAvailable(healthKit: AppleHealthModule) {
    return healthKit.isAvailable();
  }

  protected override async getEarlierDecision(healthKit: AppleHealthModule) {
    const status = await this.getAuthorizationStatus(healthKit);
    return status === SharingDenied ? HealthKitConnectStatus.PERMISSIONS_DENIED : undefined;
  }

  protected async requestPermissions(healthKit: AppleHealthModule) {
    await healthKit.initHealthKit(this.permissions);
    return (await this.getAuthorizationStatus(healthKit)) === SharingAuthorized
      ? HealthKitConnectStatus.CONNECTED
      : HealthKitConnectStatus.PERMISSIONS_DENIED;
  }

  /** HealthKit never reveals whether reading was allowed, only whether the user was asked. */
  private async getAuthorizationStatus(healthKit: AppleHealthModule): Promise<HealthKitAuthorizationStatus> {
    const { read, write } = await healthKit.getAuthStatus(this.permissions);
    if ([...read, ...write].every((code) => code === NotDetermined)) return NotDetermined;
    return !read.includes(NotDetermined) && write.includes(SharingAuthorized)
      ? SharingAuthorized
      : SharingDenied;
  }

  /** Turns an error of the module into a failure record, and reports it when there is a crash tag. */
  private async request<Data>(
    run: (healthKit: AppleHealthModule) => Promise<HealthKitServiceResult<Data>>,
    crashTag?: string,
    toReport = (error: unknown) => error,
  ): Promise<HealthKitServiceResult<Data>> {
    const healthKit = await this.getModule();
    if (!healthKit) return getHealthModuleNotInstalledErrorResponse('healthKit');
    try {
      return await run(healthKit);
    } catch (error) {
      if (crashTag) this.crashlytics.recordError(toReport(error), crashTag);
      const { code = '', message = String(error) } = (error ?? {}) as { code?: string; message?: string };
      return failed(code, message);
    }
  }
}
