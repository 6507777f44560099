export type * from './ICrashlyticsService';
