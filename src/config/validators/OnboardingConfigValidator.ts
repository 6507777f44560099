import { OnboardingTabId } from '#/constants/onboarding';

import { isNameOf, RemoteConfigValidatorBase, type UncheckedFields } from './RemoteConfigValidatorBase';

export class OnboardingConfigValidator extends RemoteConfigValidatorBase {
  readonly validatorId = 'onboarding_config';

  protected *findErrors(config: UncheckedFields): Iterable<string> {
    yield* this.checkIdentifier(config, 'id');
    if (!Array.isArray(config.tabs) || config.tabs.length === 0) {
      yield 'tabs is undefined or empty';
    } else {
      for (const tab of config.tabs) {
        if (!isNameOf(OnboardingTabId, tab?.id)) yield `${tab?.id} is not included in the onboardingTabIds.`;
      }
    }
    if (typeof config.firstHabitStartCloseButtonEnabled !== 'boolean') {
      yield 'firstHabitStartCloseButtonEnabled is invalid or missing';
    }
    for (const field of ['createPlanTabId', 'allowNotificationsFlowTabId', 'rateUsFlowTabId']) {
      const id = config[field];
      if (id !== undefined && !isNameOf(OnboardingTabId, id)) {
        yield `${field} ${id} invalid or  is not included in the onboardingTabIds.`;
      }
    }
  }
}
