import type { OnboardingConfig } from '#/config/AppConfigIndex';
import { emptyOnboardingState, type OnboardingState } from '#/services/onboarding/OnboardingState';
import { readProgress } from '#/services/onboarding/savedProgress';
import { resolveService } from '#/services/serviceLocator';

const savedProgress = () => readProgress(resolveService('IDeviceStorage'));

/** The pages in their order. */
export const generatePagerData = (config: OnboardingConfig) => config.tabs;

/** The saved answers, or none. */
export const calculateOnboardingInitialState = (): OnboardingState =>
  savedProgress()?.tabState ?? emptyOnboardingState();

/** The saved page if the configuration still lists it, else the first page. */
export function calculateOnboardingInitialTabInfo(config: OnboardingConfig) {
  const savedTabId = savedProgress()?.tabId;
  const savedIndex = config.tabs.findIndex(({ id }) => id === savedTabId);
  const tabIndex = Math.max(savedIndex, 0);
  return { tabIndex, tabId: config.tabs[tabIndex]!.id };
}
