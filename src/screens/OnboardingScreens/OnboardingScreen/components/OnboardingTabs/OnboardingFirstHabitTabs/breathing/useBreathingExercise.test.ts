import { LumetraPubSub } from '@orlenta/lumetra';
import { playImpactHaptic, playSelectionHaptic } from '@orlenta/platform';
import { act } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { OnboardingPageFocusedPubSubData } from '#/messages';
import { renderHook } from '#/testing/renderHook';

import { useBreathingExercise } from './useBreathingExercise';

vi.mock('@orlenta/platform', async (original) => ({
  ...(await original<object>()),
  playImpactHaptic: vi.fn(),
  playSelectionHaptic: vi.fn(),
}));

const onNextPress = vi.fn();
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
const focus = () => act(async () => void LumetraPubSub.publishSync(new OnboardingPageFocusedPubSubData()));

/** Arrives at the page and lets the get-ready count end. */
async function begin() {
  const page = await renderHook(
    (isVisible: boolean) => useBreathingExercise(isVisible, onNextPress),
    true as boolean,
  );
  await focus();
  await wait(3000);
  await act(async () => page.result.current.beginAnimation());
  return page;
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
});
afterEach(() => void vi.useRealTimers());

it('counts 4 in, 7 held and 8 out, twice, and then asks for the next page once', async () => {
  const { result, unmount } = await begin();
  expect(vi.mocked(playImpactHaptic).mock.calls.flat()).toEqual(['medium', 'medium', 'medium', 'heavy']);

  const counts: Record<string, string> = {};
  for (let second = 0; second < 38; second++) {
    const { finishedCycles, phase, secondsLeft } = result.current;
    const key = `${finishedCycles} ${phase}`;
    counts[key] = (counts[key] ?? '') + secondsLeft;
    expect(onNextPress).not.toHaveBeenCalled();
    await wait(1000);
  }
  expect(Object.entries(counts).map((entry) => entry.join(' '))).toEqual([
    ...['0 breath-in 4321', '0 hold 7654321', '0 breath-out 87654321'],
    ...['1 breath-in 4321', '1 hold 7654321', '1 breath-out 87654321'],
  ]);
  expect(onNextPress).toHaveBeenCalledOnce();
  expect(playSelectionHaptic).toHaveBeenCalledTimes(2 * (4 + 8));

  await wait(60_000);
  expect(onNextPress).toHaveBeenCalledOnce();
  expect(result.current.phase).toBe('breath-out');
  await unmount();
});

it('catches up with the clock after the timers were suspended', async () => {
  const { result, unmount } = await begin();
  vi.setSystemTime(Date.now() + 24_000);
  await wait(1000);
  expect(result.current).toMatchObject({ finishedCycles: 1, phase: 'hold', secondsLeft: 5 });
  await unmount();
});

it('does nothing after it was left, and starts over with its overlay on return', async () => {
  const { result, rerender, unmount } = await begin();
  await rerender(false);
  await wait(60_000);
  expect(onNextPress).not.toHaveBeenCalled();
  expect(playSelectionHaptic).not.toHaveBeenCalled();

  await rerender(true);
  await focus();
  expect(result.current).toMatchObject({
    isOverlayShown: true,
    phase: undefined,
    finishedCycles: 0,
    secondsLeft: 4,
  });
  expect(onNextPress).not.toHaveBeenCalled();
  await unmount();
});
