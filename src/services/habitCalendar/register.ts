import { registerSingleton } from '../registration';
import { HabitCalendarDataManager } from './HabitCalendarDataManager';

declare module '@orlenta/lumetra' {
  interface Services {
    IHabitCalendarDataManager: HabitCalendarDataManager;
  }
}

export function registerHabitCalendarServices(): void {
  registerSingleton('IHabitCalendarDataManager', HabitCalendarDataManager);
}
