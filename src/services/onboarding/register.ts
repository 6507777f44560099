import { registerList, registerSingleton } from '../registration';
import { OnboardingRecoveryService } from './OnboardingRecoveryService';
import type { PendingFirstHabit } from './pendingFirstHabit';
import type { OnboardingProgress } from './savedProgress';
import { type IOnboardingTabDataValidator, onboardingTabDataValidators } from './tabDataValidators';
import { type IOnboardingTabLogger, onboardingTabLoggers } from './tabLoggers';

declare module '@orlenta/lumetra' {
  interface Services {
    IOnboardingRecoveryService: OnboardingRecoveryService;
    IOnboardingTabDataValidator: IOnboardingTabDataValidator;
    IOnboardingTabLogger: IOnboardingTabLogger;
  }
  interface StoredEntries {
    /** The date is ISO 8601. Without a user the entry counts for everybody. */
    OnboardingCompletedEntry: { onboardingCompletedDate: string; userId?: string };
    OnboardingFirstHabitEntry: PendingFirstHabit;
    OnboardingLastSessionEntry: OnboardingProgress;
  }
}

export function registerOnboardingServices(): void {
  registerSingleton('IOnboardingRecoveryService', OnboardingRecoveryService);
  registerList('IOnboardingTabDataValidator', onboardingTabDataValidators);
  registerList('IOnboardingTabLogger', onboardingTabLoggers);
}
