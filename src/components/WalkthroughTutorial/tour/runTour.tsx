import { WALKTHROUGH_ROUTINES_CATEGORY_ID } from '@orlenta/contract';
import { LumetraPubSub } from '@orlenta/lumetra';

import { Screens } from '#/constants/AppConstantsIndex';
import { CALENDAR_TAB_KEY } from '#/constants/calendarTabKey';
import { Events } from '#/constants/events';
import { SwipeFirstHabitPubSubData, WalkthroughTutorialStepFinalizedPubSubData } from '#/messages';
import { getCurrentRouteName, navigate } from '#/navigation/NavigationFunctions';
import type { QueryAnswer } from '#/services/cqrs/QueryAnswer';
import { type DiscoverCategory, GetDiscoverListQuery } from '#/services/discover/queries';
import { logEvent } from '#/services/events/logEvent';
import { resolveService } from '#/services/serviceLocator';

import {
  WalkthroughTutorialAddToMyRoutineButtonStep,
  WalkthroughTutorialClickCalendarStep,
  WalkthroughTutorialClickDiscoverStep,
  WalkthroughTutorialConfettiStep,
  WalkthroughTutorialHabitItemSwipeStep,
  WalkthroughTutorialRoutineSaveButtonStep,
  WalkthroughTutorialRoutinesStep,
  WalkthroughTutorialThanksStep,
  WalkthroughTutorialWelcomeStep,
} from '../steps';
import type { WalkthroughEngine } from '../WalkthroughEngine';
import { WalkthroughTutorialStepId as StepId } from '../WalkthroughTutorialStepId';
import { LOAD_TIMEOUT_MS, TourEnded, TourGuide } from './TourGuide';

/** Long enough for a screen transition to finish. */
const STEP_DELAY_MS = 500;
const CONFETTI_TIMEOUT_MS = 4000;
const FIRST_HABIT_TIMEOUT_MS = 2000;
const FEED_ERROR_TAG = 'Walkthrough Discover step:: onDiscoverStepHighlightPress';

async function welcome(guide: TourGuide) {
  await guide.pause(1500);
  await guide.show(StepId.WELCOME, (done) => <WalkthroughTutorialWelcomeStep onStartPress={done} />, {
    staysDimmed: true,
  });
  const { walkthroughConfigId } = resolveService('IRemoteConfigJsonGetter').get('walkthrough_config');
  logEvent(Events.WALKTHROUGH_STARTED, { walkthroughConfigId });
}

async function loadFeed(guide: TourGuide): Promise<DiscoverCategory[]> {
  let answer: QueryAnswer<DiscoverCategory[]> | undefined;
  resolveService('IQueryProcessor')
    .processAsync(new GetDiscoverListQuery())
    .then(
      (loaded) => (answer = loaded),
      (error) => (answer = { isSuccessful: false, errorMessage: String(error) }),
    );
  await guide.waitFor(() => answer, LOAD_TIMEOUT_MS);
  if (answer?.isSuccessful) return answer.data;

  const crashReports = resolveService('ICrashlyticsService');
  crashReports.log(`${FEED_ERROR_TAG} ::`, answer?.errorMessage);
  crashReports.recordError(new Error(answer?.errorMessage ?? 'onDiscoverStepHighlightPress'), FEED_ERROR_TAG);
  throw new TourEnded();
}

async function openDiscover(guide: TourGuide) {
  await guide.pause(STEP_DELAY_MS);
  await guide.show(StepId.CLICK_DISCOVER, (done, { layout }) => (
    <WalkthroughTutorialClickDiscoverStep layout={layout} onDiscoverPress={done} />
  ));
  logEvent(Events.WALKTHROUGH_DISCOVER_TAB_CLICKED);
  const routines = (await loadFeed(guide)).find(({ id }) => id === WALKTHROUGH_ROUTINES_CATEGORY_ID);
  if (!routines?.entities?.length) throw new TourEnded();
  navigate(Screens.DISCOVER_CATEGORY_DETAIL_LIST_SCREEN, { list: routines.entities, title: routines.title });
}

async function pickArticle(guide: TourGuide) {
  await guide.arriveAt(Screens.DISCOVER_CATEGORY_DETAIL_LIST_SCREEN);
  await guide.require(() => guide.highlightOf(StepId.ROUTINES));
  await guide.pause(STEP_DELAY_MS);
  await guide.show(
    StepId.ROUTINES,
    (_done, { layout, viewRef }) => <WalkthroughTutorialRoutinesStep layout={layout} cardsRef={viewRef} />,
    { clickThroughHighlight: true, isDone: () => getCurrentRouteName() === Screens.ARTICLE_DETAIL },
  );
}

async function openRoutine(guide: TourGuide) {
  const button = () => guide.highlightOf(StepId.ADD_TO_MY_ROUTINE_BUTTON);
  await guide.arriveAt(Screens.ARTICLE_DETAIL);
  await guide.require(button);
  logEvent(Events.WALKTHROUGH_BLOG_ENTRY_DISPLAYED);
  await guide.pause(STEP_DELAY_MS);
  await guide.show(StepId.ADD_TO_MY_ROUTINE_BUTTON, (done, { layout }) => (
    <WalkthroughTutorialAddToMyRoutineButtonStep layout={layout} onAddToRoutineButton={done} />
  ));
  logEvent(Events.WALKTHROUGH_ADD_TO_MY_ROUTINE_CLICKED);
  button()?.press?.();
}

async function saveRoutine(guide: TourGuide) {
  const button = () => guide.highlightOf(StepId.ROUTINE_SAVE_BUTTON);
  await guide.arriveAt(Screens.ROUTINE_SCREEN);
  await guide.require(button);
  await guide.pause(STEP_DELAY_MS);

  let isSaved = false;
  const save = async () => {
    if (await button()?.press?.()) isSaved = true;
  };
  // After a failed save the step stays, to try again or to skip.
  await guide.show(
    StepId.ROUTINE_SAVE_BUTTON,
    (done, { layout }) => (
      <WalkthroughTutorialRoutineSaveButtonStep
        layout={layout}
        onRoutineSaveButton={() => void save()}
        onSkipButton={done}
      />
    ),
    { isDone: () => isSaved },
  );
  logEvent(isSaved ? Events.WALKTHROUGH_ROUTINE_SAVED : Events.WALKTHROUGH_ROUTINE_SKIPPED);
  navigate(Screens.TODAY);
  LumetraPubSub.publishSync(new WalkthroughTutorialStepFinalizedPubSubData(StepId.ROUTINE_SAVE_BUTTON));
}

async function celebrate(guide: TourGuide) {
  await guide.arriveAt(Screens.TODAY);
  await guide.pause(250);
  await guide.show(
    StepId.CONFETTI,
    (done) => <WalkthroughTutorialConfettiStep onConfettiAnimationFinish={done} />,
    { useTransparentOverlay: true, timeoutMs: CONFETTI_TIMEOUT_MS },
  );
}

async function swipeFirstHabit(guide: TourGuide) {
  const swipe = (action: 'open' | 'close') =>
    LumetraPubSub.publishSync(new SwipeFirstHabitPubSubData(action));
  // The list may still be reloading, and another habit may then become the first.
  const keepOpen = () => {
    const isOpen = guide.highlightOf(StepId.HABIT_ITEM_SWIPE) !== undefined;
    if (!isOpen) swipe('open');
    return isOpen;
  };
  try {
    if (await guide.waitFor(keepOpen, FIRST_HABIT_TIMEOUT_MS)) await guide.pause(1000);
    await guide.show(StepId.HABIT_ITEM_SWIPE, (done, { layout }) => {
      keepOpen();
      return <WalkthroughTutorialHabitItemSwipeStep layout={layout} onCtaButton={done} />;
    });
    logEvent(Events.WALKTHROUGH_EDIT_BUTTON_CLICKED);
  } finally {
    swipe('close');
  }
}

async function openCalendar(guide: TourGuide) {
  await guide.pause(250);
  await guide.show(StepId.CLICK_CALENDAR, (done, { layout }) => (
    <WalkthroughTutorialClickCalendarStep layout={layout} onCalendarPress={done} />
  ));
  logEvent(Events.WALKTHROUGH_CALENDAR_TAB_CLICKED);
  await guide.pause(100);
  navigate(Screens.CALENDAR, { tab: CALENDAR_TAB_KEY.JOURNAL });
}

async function showThanks(guide: TourGuide) {
  await guide.arriveAt(Screens.CALENDAR);
  await guide.pause(1000);
  await guide.show(StepId.THANKS, (done) => <WalkthroughTutorialThanksStep onFinishPress={done} />);
  logEvent(Events.WALKTHROUGH_COMPLETED);
}

const STOPS = [
  welcome,
  openDiscover,
  pickArticle,
  openRoutine,
  saveRoutine,
  celebrate,
  swipeFirstHabit,
  openCalendar,
  showThanks,
];

/** Runs the steps of a started tour. It always finishes the tour, also after an error. */
export async function runTour(engine: WalkthroughEngine, signal: AbortSignal): Promise<void> {
  const guide = new TourGuide(engine, signal);
  try {
    guide.idle();
    for (const stop of STOPS) await stop(guide);
  } catch (error) {
    if (!(error instanceof TourEnded)) resolveService('ICrashlyticsService').recordError(error, 'runTour');
  }
  if (engine.state.getState().isStarted) engine.finishTutorial();
}
