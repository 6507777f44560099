import { sleep } from '@orlenta/lumetra';
import { isFirstVisit } from '@orlenta/platform';

import { NavigationStack } from '#/constants/AppConstantsIndex';
import { getActiveNavigationStack } from '#/navigation/activeNavigationStack';
import { OnboardingWelcomeScreen } from '#/screens/OnboardingScreens/screens';
import { TodayScreen } from '#/screens/TodayScreen/screens';

const MAX_WAIT_MS = 1000;

/** Asked before the start stores anything. */
const isReturning = !isFirstVisit();

/** Whoever returns is probably signed in, which the services find out only after several requests. */
export function prefetchToday(): void {
  if (isReturning) void TodayScreen.preload();
}

/** Lets the splash stay while the code of the first screen is downloaded. The app would be white meanwhile. */
export async function waitForFirstScreen(): Promise<void> {
  const isSignedIn = getActiveNavigationStack() === NavigationStack.INTERNAL_STACK;
  const screen = isSignedIn ? TodayScreen : OnboardingWelcomeScreen;
  await Promise.race([screen.preload(), sleep(MAX_WAIT_MS)]);
}
