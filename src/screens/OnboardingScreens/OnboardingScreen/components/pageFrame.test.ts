import { expect, it } from 'vitest';

import { OnboardingTabId as Tab } from '#/constants/onboarding';

import { getBackButtonTypeForTab } from './pageFrame';

const document = (firstHabitStartCloseButtonEnabled: boolean, ...tabs: Tab[]) => ({
  id: 'test',
  tabs: tabs.map((id) => ({ id })),
  firstHabitStartCloseButtonEnabled,
});

it.each<[Tab, ReturnType<typeof document>, string]>([
  [Tab.AGE, document(true, Tab.AGE), 'back'],
  [Tab.PERSONAL_SUMMARY, document(true, Tab.AGE, Tab.PERSONAL_SUMMARY), 'none'],
  [Tab.AGE, document(true, Tab.SIGN_CONTRACT, Tab.AGE), 'none'],
  [Tab.AGE, document(true, Tab.AGE, Tab.SIGN_CONTRACT), 'back'],
  [Tab.FIRST_HABIT_START, document(true, Tab.FIRST_HABIT_START), 'skip'],
  [Tab.FIRST_HABIT_START, document(false, Tab.FIRST_HABIT_START), 'none'],
])('offers a way back from %s', (tab, config, type) => {
  expect(getBackButtonTypeForTab(tab, config)).toBe(type);
});
