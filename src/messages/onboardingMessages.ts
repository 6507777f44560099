import { messageOf } from '@orlenta/lumetra';

import { PubSubToken, type ScreenName } from '#/constants/AppConstantsIndex';
import type { OnboardingTabId } from '#/constants/onboarding';

/** Carries the tab that is being left. */
export class OnboardingTabWillBlurPubSubData extends messageOf<OnboardingTabId>(
  PubSubToken.ONBOARDING_TAB_WILL_BLUR,
) {}
export class OnboardingPagerDirectionChangedPubSubData extends messageOf<{
  direction: 'forward' | 'backward';
  /** Null beyond either end. */
  incomingTabId: OnboardingTabId | null;
}>(PubSubToken.ONBOARDING_PAGER_DIRECTION_CHANGED) {}
/** The page transition has ended. */
export class OnboardingPageFocusedPubSubData extends messageOf(PubSubToken.ONBOARDING_PAGE_FOCUSED) {}
/**
 * Carries the route of a screen that had opened over the pager. May be published twice for one screen.
 */
export class OnboardingScreenClosedPubSubData extends messageOf<ScreenName>(
  PubSubToken.ONBOARDING_SCREEN_CLOSED,
) {}
export class OnboardingPagerAnimationFinishedPubSubData extends messageOf(
  PubSubToken.ONBOARDING_PAGER_ANIMATION_FINISHED,
) {}
export class OnboardingSignContractButtonPressedPubSubData extends messageOf(
  PubSubToken.ONBOARDING_SIGN_CONTRACT_BUTTON_PRESSED,
) {}

export class WalkthroughTutorialStartPubsubData extends messageOf(PubSubToken.WALKTHROUGH_TUTORIAL_START) {}
/** Carries the identifier of the step that ended. */
export class WalkthroughTutorialStepFinalizedPubSubData extends messageOf<string>(
  PubSubToken.WALKTHROUGH_TUTORIAL_STEP_FINALIZED,
) {}
export class WalkthroughTutorialFinishedPubSubData extends messageOf(
  PubSubToken.WALKTHROUGH_TUTORIAL_FINISHED,
) {}
export class SwipeFirstHabitPubSubData extends messageOf<'open' | 'close'>(PubSubToken.SWIPE_FIRST_HABIT) {}
