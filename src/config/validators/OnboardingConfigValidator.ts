/*
 * Checks the onboarding document: its identifier, its tabs, one flag and three optional fields
 * that each name a tab. The messages are gathered by the inherited validate, so a failed check
 * does not stop the later ones.
 */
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
      // The Set reports a repeated id once, even if AGE is listed three times.
      const ids = config.tabs.map((tab) => tab?.id);
      // The pager finds a page, its answer and the saved progress by the identifier.
      for (const id of new Set(ids.filter((id, index) => ids.indexOf(id) < index)))
        yield `${id} is listed twice`;
    }
    if (typeof config.firstHabitStartCloseButtonEnabled !== 'boolean') {
      yield 'firstHabitStartCloseButtonEnabled is invalid or missing';
    }
    // A field may be left out. Its value is compared with the enum, not with the tabs of this
    // document.
    for (const field of ['createPlanTabId', 'allowNotificationsFlowTabId', 'rateUsFlowTabId']) {
      const id = config[field];
      if (id !== undefined && !isNameOf(OnboardingTabId, id)) {
        yield `${field} ${id} invalid or  is not included in the onboardingTabIds.`;
      }
    }
  }
}
