import { LumetraPubSub } from '@orlenta/lumetra';
import { act } from 'react';
import { container } from 'tsyringe';
import { expect, it, vi } from 'vitest';

import { Screens } from '#/constants/AppConstantsIndex';
import { OnboardingTabId as Tab } from '#/constants/onboarding';
import { OnboardingScreenClosedPubSubData } from '#/messages';
import { renderHook } from '#/testing/renderHook';

import { useOnboardingScreenPopupLock } from './useOnboardingScreenPopupLock';

const navigation = vi.hoisted(() => ({ isFocused: vi.fn(), addListener: vi.fn() }));
vi.mock('#/hooks/useQelNavigation', () => ({ useQelNavigation: () => navigation }));

container.registerInstance('IRemoteConfigJsonGetter', {
  get: () => ({ createPlanTabId: Tab.PERSONAL_SUMMARY }),
});

function renderLock(tabId: Tab, isCovered: boolean) {
  navigation.isFocused.mockReturnValue(!isCovered);
  return renderHook(useOnboardingScreenPopupLock, tabId);
}

it.each([
  ['its hand-off was shown earlier', Tab.PERSONAL_SUMMARY, false],
  ['an unrelated screen covers it', Tab.AGE, true],
])('does not lock a page when %s', async (_case, tabId, isCovered) => {
  const { result, unmount } = await renderLock(tabId, isCovered);
  expect(result.current).toBe(false);
  await unmount();
});

it.each([
  [
    'the hand-off reports its end',
    () => LumetraPubSub.publishSync(new OnboardingScreenClosedPubSubData(Screens.ONBOARDING_CREATE_PLAN)),
  ],
  [
    'the user leaves a hand-off that failed to load',
    () => navigation.addListener.mock.calls.findLast(([event]) => event === 'focus')?.[1](),
  ],
])('locks a covered page until %s', async (_case, uncover) => {
  const { result, unmount } = await renderLock(Tab.PERSONAL_SUMMARY, true);
  expect(result.current).toBe(true);
  await act(async () => void uncover());
  expect(result.current).toBe(false);
  await unmount();
});
