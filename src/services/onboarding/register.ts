import { registerList } from '../registration';
import { type IOnboardingTabDataValidator, onboardingTabDataValidators } from './tabDataValidators';
import { type IOnboardingTabLogger, onboardingTabLoggers } from './tabLoggers';

declare module '@orlenta/lumetra' {
  interface Services {
    IOnboardingTabDataValidator: IOnboardingTabDataValidator;
    IOnboardingTabLogger: IOnboardingTabLogger;
  }
}

export function registerOnboardingServices(): void {
  registerList('IOnboardingTabDataValidator', onboardingTabDataValidators);
  registerList('IOnboardingTabLogger', onboardingTabLoggers);
}
