import { expect, it } from 'vitest';

import { useAppStore, useAuthenticationStore, useUserStore } from '#/stores';

import { getActiveNavigationStack } from './activeNavigationStack';

it.each([
  [true, true, false, 'INTERNAL_STACK'],
  [true, undefined, false, 'EXTERNAL_STACK'],
  [true, false, false, 'EXTERNAL_STACK'],
  [false, true, false, 'EXTERNAL_STACK'],
  [true, true, true, 'EXTERNAL_STACK'],
])(
  'signed in: %s, onboarded: %s, notification question open: %s → %s',
  (isAuthenticated, onboardingCompleted, shouldShowOnboardingNotificationScreen, stack) => {
    useAuthenticationStore.setState({ isAuthenticated });
    useUserStore.setState({
      userSummary: onboardingCompleted === undefined ? undefined : { onboardingCompleted },
    });
    useAppStore.setState({ shouldShowOnboardingNotificationScreen });
    expect(getActiveNavigationStack()).toBe(stack);
  },
);

it('asks the stores for nothing when it is given a snapshot', () => {
  useAppStore.setState({ shouldShowOnboardingNotificationScreen: true });
  expect(getActiveNavigationStack({ isAuthenticated: true, onboardingCompleted: true })).toBe(
    'INTERNAL_STACK',
  );
});
