export { PeriodApiService } from './PeriodApiService';
