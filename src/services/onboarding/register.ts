import { registerList } from '../registerList';
import { onboardingTabDataValidators } from './tabDataValidators';
import { onboardingTabLoggers } from './tabLoggers';

export function registerOnboardingServices(): void {
  registerList('IOnboardingTabDataValidator', onboardingTabDataValidators);
  registerList('IOnboardingTabLogger', onboardingTabLoggers);
}
