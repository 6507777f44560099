export { StartupPerformanceMeasurementService } from './StartupPerformanceMeasurementService';
