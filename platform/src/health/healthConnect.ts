import { HostModule } from './HostModule';

export interface HealthConnectPermission {
  accessType: 'read' | 'write';
  recordType: string;
}

export interface HealthConnectRecords {
  Weight: { time: string; weight: { inKilograms: number; inPounds: number } };
  Height: { time: string; height: { inMeters: number } };
}

interface TimeRange {
  startTime: string;
  endTime: string;
}

/** Times are ISO 8601 texts. A failed request rejects. */
export interface HealthConnectModule {
  getSdkStatus(): Promise<'SDK_AVAILABLE' | 'SDK_UNAVAILABLE' | 'SDK_UNAVAILABLE_PROVIDER_UPDATE_REQUIRED'>;
  initialize(): Promise<boolean>;
  getGrantedPermissions(): Promise<HealthConnectPermission[]>;
  /** The system asks the user. Resolves to what was granted. */
  requestPermission(permissions: readonly HealthConnectPermission[]): Promise<HealthConnectPermission[]>;
  readRecords<Type extends keyof HealthConnectRecords>(
    recordType: Type,
    options: TimeRange & { ascendingOrder?: boolean; pageSize?: number },
  ): Promise<HealthConnectRecords[Type][]>;
  insertRecords(
    records: {
      recordType: 'Weight';
      weight: { value: number; unit: 'kilograms' | 'pounds' };
      time: string;
    }[],
  ): Promise<void>;
  aggregateGroupByDuration(
    options: TimeRange & { recordType: 'Steps'; sliceDays: number },
  ): Promise<(TimeRange & { total: number })[]>;
}

export const healthConnectModule = new HostModule<HealthConnectModule>();
