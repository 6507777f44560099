export { AppleHealthService } from './AppleHealthService';
export { GoogleFitService } from './GoogleFitService';
export { GoogleHealthConnectService } from './GoogleHealthConnectService';
export * from './IHealthKitService';
export { useHealthKit, type UseHealthKitOptions } from './useHealthKit';
