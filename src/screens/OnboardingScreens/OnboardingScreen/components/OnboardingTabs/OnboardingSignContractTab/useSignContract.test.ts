import { act } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { renderHook } from '#/testing/renderHook';

import type { OnboardingTabProps } from '../OnboardingTabProps';
import { useSignContract } from './useSignContract';

vi.mock('#/services/events/logEvent');

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  { story: 'the confetti ends', reports: 1, isLeft: false, requests: 1 },
  { story: 'the player reports twice', reports: 2, isLeft: false, requests: 1 },
  { story: 'the player never reports', reports: 0, isLeft: false, requests: 1 },
  { story: 'the user goes back during the confetti', reports: 1, isLeft: true, requests: 0 },
])('asks for the next page $requests times when $story', async ({ reports, isLeft, requests }) => {
  const onNextPress = vi.fn();
  const props = { onNextPress, onChange: () => {} } as unknown as OnboardingTabProps;
  const { result, rerender } = await renderHook(
    (isTabVisible: boolean) => useSignContract({ ...props, isTabVisible }),
    true as boolean,
  );
  const wait = () => act(() => vi.advanceTimersByTimeAsync(3000));

  await act(async () => result.current.confirm());
  await rerender(!isLeft);
  for (let report = 0; report < 2; report++) {
    if (report < reports) await act(async () => result.current.onConfettiFinish());
    await wait();
  }
  expect(onNextPress).toHaveBeenCalledTimes(requests);
});
