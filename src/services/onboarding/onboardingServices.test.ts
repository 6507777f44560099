import { container } from 'tsyringe';
import { beforeEach, expect, it, vi } from 'vitest';

import { OnboardingTabId as Tab } from '#/constants/onboarding';
import { QelActivity, QelGettingOutOfBed } from '#/constants/onboardingAnswers';

import { resolveAllServices } from '../serviceLocator';
import { emptyOnboardingState, type TabAnswer } from './OnboardingState';
import { registerOnboardingServices } from './register';

const logEvent = vi.fn();
const recordError = vi.fn();

beforeEach(() => {
  vi.clearAllMocks();
  container.reset();
  container.registerInstance('IEventLogging', { logEvent });
  container.registerInstance('ICrashlyticsService', { recordError });
  registerOnboardingServices();
});

const log = (tab: Tab, answer: TabAnswer) =>
  resolveAllServices('IOnboardingTabLogger')
    .find(({ id }) => id === tab)
    ?.log(answer, emptyOnboardingState());

it('has one logger for every tab but the exercise', () => {
  const ids = resolveAllServices('IOnboardingTabLogger').map(({ id }) => id);
  const reported = Object.values(Tab).filter((id) => id !== Tab.FIRST_HABIT_START);
  expect(ids.toSorted()).toEqual(reported.toSorted());
});

it.each<[Tab, TabAnswer, name: string, params: object | undefined]>([
  [
    Tab.ACTIVITY_LEVEL,
    { activityLevel: QelActivity.Sedentary },
    'onboarding_activity',
    { activityLevel: 'Sedentary' },
  ],
  [
    Tab.GETTING_OUT_OF_BED,
    { gettingOutOfBed: QelGettingOutOfBed.Rarely },
    'onboarding_sleep_outofbed',
    { outofBed: 'Rarely' },
  ],
  [Tab.STATEMENT_BUSY, { statementBusy: false }, 'onboarding_statement_busy', { statementBusy: false }],
  [
    Tab.STATEMENT_TIRED,
    { statementUnmotivated: true },
    'onboarding_statement_tired',
    { statementTired: true },
  ],
  [Tab.SIGN_CONTRACT, { signIn: false }, 'onboarding_sign_contract_confirmed', undefined],
])('reports %s with %o', (tab, answer, name, params) => {
  log(tab, answer);
  expect(logEvent.mock.calls).toEqual([[{ name, params }]]);
});

it.each([
  [Tab.AGE, 'OnboardingAgeTabLogger.log'],
  [Tab.ACTIVITY_LEVEL, 'OnboardingACTIVITYTabLogger.log'],
])('reports a missing answer of %s as a failure', (tab, tag) => {
  log(tab, {});
  expect(logEvent).not.toHaveBeenCalled();
  expect(recordError.mock.calls).toEqual([[new Error(`${tab} is undefined`), tag]]);
});

it.each<[Tab, TabAnswer]>([
  [Tab.ACTIVITY_LEVEL, { activityLevel: QelActivity.Sedentary }],
  [Tab.SIGN_CONTRACT, { signIn: false }],
])('lets the user go on from %s with any answer, and not without one', (tab, answer) => {
  const validators = resolveAllServices('IOnboardingTabDataValidator');
  const { validate } = validators.find(({ id }) => id === tab)!;
  expect([validate({}, emptyOnboardingState()), validate(answer, emptyOnboardingState())]).toEqual([
    false,
    true,
  ]);
});
