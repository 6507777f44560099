import type { LocalizationKey } from '@orlenta/lumetra';

import type { OnboardingConfig } from '#/config/AppConfigIndex';
import {
  ONBOARDING_TABS_DISPLAY_CONFIG,
  type OnboardingTabDisplay,
  OnboardingTabId,
} from '#/constants/onboarding';

const BUTTON_TITLES: Partial<Record<OnboardingTabId, LocalizationKey>> = {
  FIRST_HABIT_INTRODUCTION: 'onboardingScreen_buildHabit_ctaButton_text',
  BALANCE_JUSTIFICATION: 'onboardingScreen_letsGo_ctaButton_text',
  ADHD_JUSTIFICATION: 'onboardingScreen_letsGo_ctaButton_text',
  BETTER_YOU_JUSTIFICATION: 'onboardingScreen_letsGo_ctaButton_text',
};

export const getOnboardingButtonTitle = (tabId: OnboardingTabId): LocalizationKey =>
  BUTTON_TITLES[tabId] ?? 'onboardingScreen_continueButton_text';

export function getBackButtonTypeForTab(
  tabId: OnboardingTabId,
  { tabs, firstHabitStartCloseButtonEnabled }: OnboardingConfig,
): OnboardingTabDisplay['backButtonType'] {
  const contract = tabs.findIndex(({ id }) => id === OnboardingTabId.SIGN_CONTRACT);
  // The user cannot go back to the contract after signing it.
  if (contract >= 0 && tabs[contract + 1]?.id === tabId) return 'none';
  if (tabId === OnboardingTabId.FIRST_HABIT_START) return firstHabitStartCloseButtonEnabled ? 'skip' : 'none';
  return ONBOARDING_TABS_DISPLAY_CONFIG[tabId].backButtonType;
}
