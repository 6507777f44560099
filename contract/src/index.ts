export * from './badge';
export * from './calendarDay';
export * from './dueDays';
export * from './errorRecord';
export * from './habit';
export * from './journal';
export * from './telemetry';
export * from './user';
