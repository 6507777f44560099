import { registerList, registerSingleton } from '../registration';
import { OnboardingRecoveryService } from './OnboardingRecoveryService';
import { type IOnboardingTabDataValidator, onboardingTabDataValidators } from './tabDataValidators';
import { type IOnboardingTabLogger, onboardingTabLoggers } from './tabLoggers';

declare module '@orlenta/lumetra' {
  interface Services {
    IOnboardingRecoveryService: OnboardingRecoveryService;
    IOnboardingTabDataValidator: IOnboardingTabDataValidator;
    IOnboardingTabLogger: IOnboardingTabLogger;
  }
}

export function registerOnboardingServices(): void {
  registerSingleton('IOnboardingRecoveryService', OnboardingRecoveryService);
  registerList('IOnboardingTabDataValidator', onboardingTabDataValidators);
  registerList('IOnboardingTabLogger', onboardingTabLoggers);
}
