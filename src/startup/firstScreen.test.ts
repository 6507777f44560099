import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { useAuthenticationStore, useUserStore } from '#/stores';

import { waitForFirstScreen } from './firstScreen';

const downloads = vi.hoisted(() => ({ today: vi.fn(), welcome: vi.fn() }));
vi.mock('#/screens/TodayScreen/screens', () => ({ TodayScreen: { preload: downloads.today } }));
vi.mock('#/screens/OnboardingScreens/screens', () => ({
  OnboardingWelcomeScreen: { preload: downloads.welcome },
}));

const never = () => new Promise<void>(() => {});

beforeEach(() => void vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each([
  { who: 'a signed-in user', onboardingCompleted: true, needed: 'today', other: 'welcome' },
  { who: 'a newcomer', onboardingCompleted: false, needed: 'welcome', other: 'today' },
] as const)(
  'waits for the code of the screen that $who sees first, for a second at most',
  async ({ onboardingCompleted, needed, other }) => {
    useAuthenticationStore.setState({ isAuthenticated: true });
    useUserStore.setState({ userSummary: { onboardingCompleted } as never });
    downloads[other].mockImplementation(never);
    downloads[needed].mockResolvedValueOnce(undefined);
    await waitForFirstScreen();

    downloads[needed].mockImplementation(never);
    const done = vi.fn();
    void waitForFirstScreen().then(done);
    await vi.advanceTimersByTimeAsync(900);
    expect(done).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(200);
    expect(done).toHaveBeenCalledOnce();
  },
);
