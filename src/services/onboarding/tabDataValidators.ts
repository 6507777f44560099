import { OnboardingTabId } from '#/constants/onboarding';

import type { OnboardingState, TabAnswer } from './OnboardingState';

/** Token "IOnboardingTabDataValidator": decides whether the footer's button is enabled on a tab. */
export interface IOnboardingTabDataValidator<Id extends OnboardingTabId = OnboardingTabId> {
  readonly id: Id;
  validate(tabState: TabAnswer<Id>, onboardingState: OnboardingState): boolean;
}

class OnboardingActivityTabDataValidator implements IOnboardingTabDataValidator<OnboardingTabId.ACTIVITY_LEVEL> {
  readonly id = OnboardingTabId.ACTIVITY_LEVEL;
  validate = ({ activityLevel }: TabAnswer<OnboardingTabId.ACTIVITY_LEVEL>) => activityLevel !== undefined;
}

/** Valid once the page has stored a value, even false. */
class OnboardingSignContractTabDataValidator implements IOnboardingTabDataValidator<OnboardingTabId.SIGN_CONTRACT> {
  readonly id = OnboardingTabId.SIGN_CONTRACT;
  validate = ({ signIn }: TabAnswer<OnboardingTabId.SIGN_CONTRACT>) => signIn !== undefined;
}

export const onboardingTabDataValidators = {
  OnboardingActivityTabDataValidator,
  OnboardingSignContractTabDataValidator,
};
