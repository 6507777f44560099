import { container } from 'tsyringe';

import { HabitCalendarDataManager } from './HabitCalendarDataManager';

export function registerHabitCalendarServices(): void {
  container.registerSingleton('IHabitCalendarDataManager', HabitCalendarDataManager);
}
