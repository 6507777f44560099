import type { HealthConnectPermission } from '@orlenta/platform';

import type { LumetraGender, LumetraMeasurementUnitSystem } from '../enumerations';

export enum HealthKitConnectStatus {
  NOT_INSTALLED = 'NOT_INSTALLED',
  ALREADY_CONNECTED = 'ALREADY_CONNECTED',
  NOT_AVAILABLE = 'NOT_AVAILABLE',
  PERMISSIONS_DENIED = 'PERMISSIONS_DENIED',
  PERMISSION_DIALOG_REJECTED = 'PERMISSION_DIALOG_REJECTED',
  CONNECTED = 'CONNECTED',
  ERROR_DETECTED = 'ERROR_DETECTED',
  /** The permissions had been granted earlier. The service is connected now. */
  ALREADY_AUTHORIZED = 'ALREADY_AUTHORIZED',
}

export { HealthKitConnectStatus as LumetraHealthKitConnectStatus };

export interface HealthKitFailure {
  success: false;
  data: null;
  errorCode: string;
  errorMessage: string;
}

export type HealthKitServiceResult<Data = undefined> = { success: true; data: Data } | HealthKitFailure;

export interface HealthKitMeasurement {
  value: number;
  lastUpdate: Date;
}

export interface HealthKitSample {
  startDate: Date;
  endDate: Date;
  value: number;
}

export interface HealthKitSampleQuery {
  startDate: Date;
  endDate: Date;
  limit?: number;
  /** Days in one bucket of steps; 1 by default. */
  period?: number;
}

/**
 * Token "IHealthKitService": the platform's health store. No operation rejects. Values are kilograms and
 * centimetres, or pounds and decimal feet once the unit system is set to imperial.
 */
export interface IHealthKitService {
  getIsConnected(): boolean;
  /** Finds out whether the store is connected. Call it once before the first use. */
  init(): Promise<void>;
  /** Asks for the user's consent, then for the platform's permissions. */
  connect(): Promise<HealthKitConnectStatus>;
  getMeasurementUnitSystem(): LumetraMeasurementUnitSystem | undefined;
  setMeasurementUnitSystem(unitSystem: LumetraMeasurementUnitSystem): void;
  getAge(): Promise<HealthKitServiceResult<number>>;
  getBiologicalSex(): Promise<HealthKitServiceResult<LumetraGender | undefined>>;
  getMostRecentWeight(): Promise<HealthKitServiceResult<HealthKitMeasurement>>;
  /** `date` is now by default. */
  saveWeight(value: number, date?: Date): Promise<HealthKitServiceResult>;
  getMostRecentHeight(): Promise<HealthKitServiceResult<HealthKitMeasurement>>;
  getDailyStepCountSamples(query: HealthKitSampleQuery): Promise<HealthKitServiceResult<HealthKitSample[]>>;
  getWeightSamples(query: HealthKitSampleQuery): Promise<HealthKitServiceResult<HealthKitSample[]>>;
}

/** Settings of the host app. */
export interface ClientConfig {
  googleHealthConnectPermissions?: readonly HealthConnectPermission[];
}

/** Token "IClientConfigGetter". */
export interface IClientConfigGetter {
  get(): ClientConfig;
}

declare module '../container/Services' {
  interface Services {
    IClientConfigGetter: IClientConfigGetter;
    IHealthKitService: IHealthKitService;
  }
}
