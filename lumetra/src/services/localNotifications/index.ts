export { RepeatFrequency } from '@orlenta/platform';

export * from './ILocalNotificationService';
export * from './LocalNotificationService';
