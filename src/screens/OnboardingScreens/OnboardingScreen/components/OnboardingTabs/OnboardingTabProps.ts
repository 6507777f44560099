import type { ComponentType } from 'react';

import type { OnboardingTabId } from '#/constants/onboarding';
import type { OnboardingState, TabAnswer } from '#/services/onboarding/OnboardingState';

/** What the pager hands to each of its pages. */
export interface OnboardingTabProps {
  id: OnboardingTabId;
  /** What this page has stored; empty at first. */
  tabState: TabAnswer;
  /** Replaces the page's stored answer. With `deferred`, `tabState` follows after a short delay. */
  onChange: (tabId: OnboardingTabId, answer: TabAnswer, deferred?: boolean) => void;
  /** Requests the next page. Ignored unless this page is the current one. */
  onNextPress: () => void;
  /** The page is the current one, also while it is still moving in. */
  isTabVisible: boolean;
  getOnboardingState: () => OnboardingState;
  /** The height of the pager's footer; 0 until it has been measured. */
  footerHeight: number;
  /** The onboarding is being finished. */
  isNextButtonLoading: boolean;
}

export type OnboardingTab = ComponentType<OnboardingTabProps>;
