import { registerSingleton } from '../registration';
import { AchievementsApiService } from './AchievementsApiService';
import { AchievementsService, type IAchievementsService } from './AchievementsService';

declare module '@orlenta/lumetra' {
  interface Services {
    AchievementsApiService: AchievementsApiService;
    IAchievementsService: IAchievementsService;
  }
}

export function registerAchievementServices(): void {
  registerSingleton('IAchievementsService', AchievementsService);
}

export function registerAchievementsApiServices(): void {
  registerSingleton('AchievementsApiService', AchievementsApiService);
}
