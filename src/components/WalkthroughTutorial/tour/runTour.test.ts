import { WALKTHROUGH_ROUTINES_CATEGORY_ID } from '@orlenta/contract';
import { LumetraPubSub } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

import { PubSubToken, Screens } from '#/constants/AppConstantsIndex';

import { WalkthroughEngine } from '../WalkthroughEngine';
import { WalkthroughTutorialStepId as StepId } from '../WalkthroughTutorialStepId';
import { runTour } from './runTour';

const app = vi.hoisted(() => ({ route: '', events: [] as string[] }));
vi.mock('#/navigation/NavigationFunctions', () => ({
  getCurrentRouteName: () => app.route,
  navigate: (route: string) => (app.route = route),
}));
vi.mock('#/services/events/logEvent', () => ({ logEvent: (name: string) => app.events.push(name) }));

/** Each step, with the prop that advances the tour; no step is rendered here. The routines' cards belong to their screen. */
const ACTIONS = {
  WELCOME: 'onStartPress',
  CLICK_DISCOVER: 'onDiscoverPress',
  ROUTINES: undefined,
  ADD_TO_MY_ROUTINE_BUTTON: 'onAddToRoutineButton',
  ROUTINE_SAVE_BUTTON: 'onRoutineSaveButton',
  CONFETTI: 'onConfettiAnimationFinish',
  HABIT_ITEM_SWIPE: 'onCtaButton',
  CLICK_CALENDAR: 'onCalendarPress',
  THANKS: 'onFinishPress',
};
type Step = keyof typeof ACTIONS;
const STEPS = Object.keys(ACTIONS) as Step[];
const LONGER_THAN_ANY_WAIT_MS = 15_000;

const loadFeed = vi.fn();
const save = vi.fn();
const recordError = vi.fn();
const onFinished = vi.fn();
let engine: WalkthroughEngine;
let mounted: AbortController;

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const shown = () => engine.state.getState().step;

function press(step: Step, action = ACTIONS[step]) {
  if (action) (shown()!.StepComponent!.props as Record<string, () => void>)[action]!();
  else app.route = Screens.ARTICLE_DETAIL;
}

/** Passes the steps from the one that comes next up to this one, and waits for it. */
async function goTo(target: Step, from: Step = 'WELCOME') {
  for (const step of STEPS.slice(STEPS.indexOf(from))) {
    for (let waited = 0; shown()?.stepId !== step && waited < LONGER_THAN_ANY_WAIT_MS; waited += 50)
      await pass(50);
    expect(shown()?.stepId).toBe(step);
    if (step === target) return;
    press(step);
  }
}

async function expectOver(withinMs = LONGER_THAN_ANY_WAIT_MS) {
  await pass(withinMs);
  expect(engine.state.getState()).toMatchObject({ isStarted: false, step: undefined });
  expect(onFinished).toHaveBeenCalledOnce();
  expect(vi.getTimerCount()).toBe(0);
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.resetAllMocks();
  Object.assign(app, { route: Screens.TODAY, events: [] });
  loadFeed.mockResolvedValue({
    isSuccessful: true,
    data: [{ id: WALKTHROUGH_ROUTINES_CATEGORY_ID, entities: [{}] }],
  });
  save.mockResolvedValue(true);
  const services = {
    ICrashlyticsService: { log() {}, recordError },
    IQueryProcessor: { processAsync: loadFeed },
    IRemoteConfigJsonGetter: { get: () => ({}) },
    IWalkthroughTutorialService: { getIsTutorialCompleted: () => false, setTutorialCompleted() {} },
  };
  for (const [token, service] of Object.entries(services)) container.registerInstance(token, service);
  LumetraPubSub.subscribe(PubSubToken.WALKTHROUGH_TUTORIAL_FINISHED, onFinished);

  engine = new WalkthroughEngine();
  engine.addStepHighlightContext({ stepId: StepId.ROUTINES });
  engine.addStepHighlightContext({
    stepId: StepId.ADD_TO_MY_ROUTINE_BUTTON,
    press: () => (app.route = Screens.ROUTINE_SCREEN),
  });
  engine.addStepHighlightContext({ stepId: StepId.ROUTINE_SAVE_BUTTON, press: save });
  engine.startTutorial();
  mounted = new AbortController();
  void runTour(engine, mounted.signal);
});

afterEach(() => {
  mounted.abort();
  LumetraPubSub.unsubscribe(onFinished);
  vi.useRealTimers();
});

it.each([
  ['onRoutineSaveButton', 'walkthrough_routine_saved'],
  ['onSkipButton', 'walkthrough_routine_skipped'],
])('logs every step once on the way through %s', async (action, event) => {
  await goTo('ROUTINE_SAVE_BUTTON');
  press('ROUTINE_SAVE_BUTTON', action);
  await goTo('THANKS', 'CONFETTI');
  press('THANKS');
  press('THANKS');
  await expectOver();
  expect(app.events).toEqual([
    'walkthrough_started',
    'walkthrough_discover_tab_clicked',
    'walkthrough_blog_entry_displayed',
    'walkthrough_add_to_my_routine_clicked',
    event,
    'walkthrough_edit_button_clicked',
    'walkthrough_calendar_tab_clicked',
    'walkthrough_completed',
  ]);
});

describe.each<[string, () => unknown]>([
  ['the back button or a link opens another screen', () => (app.route = Screens.PROFILE)],
  ['the connection is lost', () => engine.finishTutorial(true)],
  ['the provider unmounts', () => mounted.abort()],
])('when %s', (_name, interrupt) => {
  it.each(STEPS)('the tour ends at %s', async (step) => {
    await goTo(step);
    interrupt();
    await expectOver(100);
  });

  it.each(STEPS.slice(0, -1))('the tour ends in the wait after %s', async (step) => {
    await goTo(step);
    press(step);
    await pass(100);
    interrupt();
    await expectOver(100);
  });
});

const never = () => new Promise(() => {});
const withhold = (stepId: StepId) => () => engine.removeStepHighlightContext(stepId);

it.each<[string, Step, () => unknown, number]>([
  ['the feed fails', 'CLICK_DISCOVER', () => loadFeed.mockResolvedValue({ isSuccessful: false }), 1],
  ['the feed throws', 'CLICK_DISCOVER', () => loadFeed.mockRejectedValue(new Error()), 1],
  ['the feed never comes', 'CLICK_DISCOVER', () => loadFeed.mockImplementation(never), 1],
  [
    'the category is empty',
    'CLICK_DISCOVER',
    () =>
      loadFeed.mockResolvedValue({ isSuccessful: true, data: [{ id: WALKTHROUGH_ROUTINES_CATEGORY_ID }] }),
    0,
  ],
  ['the cards never come', 'CLICK_DISCOVER', withhold(StepId.ROUTINES), 0],
  ['the article never comes', 'ROUTINES', withhold(StepId.ADD_TO_MY_ROUTINE_BUTTON), 0],
  ['the routine never comes', 'ADD_TO_MY_ROUTINE_BUTTON', withhold(StepId.ROUTINE_SAVE_BUTTON), 0],
])('the tour ends when %s', async (_name, step, breakIt, reports) => {
  await goTo(step);
  breakIt();
  press(step);
  await expectOver();
  expect(recordError).toHaveBeenCalledTimes(reports);
});

it('the save step stays after a failed save, and the tour goes on when the confetti never ends', async () => {
  await goTo('ROUTINE_SAVE_BUTTON');
  save.mockResolvedValueOnce(false);
  press('ROUTINE_SAVE_BUTTON');
  await pass(LONGER_THAN_ANY_WAIT_MS);
  expect(shown()?.stepId).toBe('ROUTINE_SAVE_BUTTON');

  press('ROUTINE_SAVE_BUTTON');
  await pass(LONGER_THAN_ANY_WAIT_MS);
  expect(shown()?.stepId).toBe('HABIT_ITEM_SWIPE');
});
