import type { OnboardingConfig } from '#/config/AppConfigIndex';

import { ONBOARDING_TAB_COMPONENT_MAPPING } from './components/OnboardingTabs/tabs';

/** The document without the pages and screens that the app does not have yet. */
export const availableConfig = (config: OnboardingConfig): OnboardingConfig => ({
  ...config,
  tabs: config.tabs.filter(({ id }) => id in ONBOARDING_TAB_COMPONENT_MAPPING),
  allowNotificationsFlowTabId: undefined,
  rateUsFlowTabId: undefined,
});
