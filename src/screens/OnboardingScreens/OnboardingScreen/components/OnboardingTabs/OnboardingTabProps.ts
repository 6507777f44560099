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
  /** Asks for the next page. A page that is no longer in view asks in vain. */
  onNextPress: () => void;
  /** The page is the current one, also while it is still moving in. */
  isTabVisible: boolean;
  getOnboardingState: () => OnboardingState;
  /** Room that the pager's footer takes at the bottom; 0 until one was drawn. */
  footerHeight: number;
  /** The onboarding is being finished. */
  isNextButtonLoading: boolean;
}

export type OnboardingTab = ComponentType<OnboardingTabProps>;
