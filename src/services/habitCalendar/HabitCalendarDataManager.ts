import { type HabitDaySummary, partsOf } from '@orlenta/contract';
import {
  AuthLoginPubSubData,
  LoadRetry,
  LumetraPubSub,
  PersonChangedPubSubData,
  sleep,
} from '@orlenta/lumetra';

import { HABIT_CHANGE_TOPICS } from '#/messages';
import {
  type CalendarMonth,
  type HabitCalendarDayInfo,
  type HabitCalendarStoreState,
  INITIAL_HABIT_CALENDAR_STORE_STATE,
  initialCalendarMonths,
  MIN_DATE_TO_SHOW,
  useAuthenticationStore,
  useCalendarDayStore,
  useHabitCalendarStore,
} from '#/stores';

import type { QueryAnswer } from '../cqrs/QueryAnswer';
import { GetHabitSummariesQuery } from '../habits/queries/habitQueries';
import { resolveService } from '../serviceLocator';
import { OnboardingCompletePubSubData } from '../user/messages';
import { keyExtractorForDate } from './keyExtractorForDate';

const RELOAD_TOPICS = [...HABIT_CHANGE_TOPICS, OnboardingCompletePubSubData.token, AuthLoginPubSubData.token];

/** A save or an app start publishes several messages in a row. They share one request. */
const DEBOUNCE_MS = 20;

/** The server sends the summaries of ten years at most. */
const MAX_MONTHS_PER_REQUEST = 120;

const firstMomentOf = ({ year, month }: CalendarMonth) => new Date(year, month, 1);
const lastMomentOf = ({ year, month }: CalendarMonth) => new Date(year, month + 1, 1, 0, 0, 0, -1);

function monthBefore({ year, month }: CalendarMonth): CalendarMonth {
  return month === 0 ? { year: year - 1, month: 11 } : { year, month: month - 1 };
}

function daysOf(summaries: readonly HabitDaySummary[] = []): Record<string, HabitCalendarDayInfo> {
  const days = summaries.map(({ date: isoDate, totalCount, doneCount }) => {
    const date = new Date(isoDate);
    const isCompleted = doneCount > 0 && doneCount === totalCount;
    return [keyExtractorForDate(date), { date, isCompleted, totalCount, doneCount }] as const;
  });
  return Object.fromEntries(days);
}

/** A queue of loads. The responses to those of an earlier queue are ignored. */
const newLoadState = () => ({ lastLoad: Promise.resolve(), isUpdateWaiting: false, isLoadingMore: false });

/** Token "IHabitCalendarDataManager": fills the habit calendar store for the months that the calendar lists. */
export class HabitCalendarDataManager {
  private readonly queryProcessor = resolveService('IQueryProcessor');
  private loadState = newLoadState();
  private readonly loadRetry = new LoadRetry();

  constructor() {
    RELOAD_TOPICS.forEach((token) => LumetraPubSub.subscribe(token, this.onChange));
    LumetraPubSub.subscribe(PersonChangedPubSubData.token, this.forget);
    useCalendarDayStore.subscribe(({ today }) => today - partsOf(today).dayOfMonth, this.onNewMonth);
  }

  async init(): Promise<void> {
    useHabitCalendarStore.setState({ isInitialized: true });
    this.listPresentMonths();
    await this.updateCalendarData();
  }

  /** Loads all listed months, in place of an earlier load, which may hang. */
  async updateCalendarData(): Promise<void> {
    const isReady = useHabitCalendarStore.getState().isInitialized;
    if (!isReady || !useAuthenticationStore.getState().isAuthenticated || this.loadState.isUpdateWaiting)
      return;
    // The month that a load adds to the list would be lost with it.
    if (!this.loadState.isLoadingMore) this.loadState = newLoadState();
    const { loadState } = this;
    loadState.isUpdateWaiting = true;
    this.loadRetry.cancel();
    await this.enqueueLoad(async () => {
      await sleep(DEBOUNCE_MS);
      loadState.isUpdateWaiting = false;
      const months = useHabitCalendarStore.getState().scrollableCalendarData;
      const starts = months.flatMap((_, index) => (index % MAX_MONTHS_PER_REQUEST === 0 ? index : []));
      const answers = await Promise.all(
        starts.map((start) => this.fetchSummaries(months.slice(start, start + MAX_MONTHS_PER_REQUEST))),
      );
      const failed = answers.find(({ isSuccessful }) => !isSuccessful);
      if (failed) return { loadError: failed.errorMessage ?? '' };
      this.loadRetry.stop();
      return { habitData: daysOf(answers.flatMap(({ data }) => data ?? [])), loadError: undefined };
    });
  }

  /** For a press on "Retry", which waits for no load at all. Resolves when its own has ended. */
  retry(): Promise<void> {
    this.loadState = newLoadState();
    return this.updateCalendarData();
  }

  /** Lists one month more. If its days can't be loaded, they follow with the next load of all months. */
  async loadMorePreviousMonth(): Promise<{ isSuccessful: boolean; errorMessage?: string }> {
    const { loadState } = this;
    const oldest = useHabitCalendarStore.getState().scrollableCalendarData.at(-1);
    const isOldestOfAll = oldest?.year === MIN_DATE_TO_SHOW.year && oldest.month === MIN_DATE_TO_SHOW.month;
    if (!oldest || isOldestOfAll || loadState.isLoadingMore) return { isSuccessful: false };

    loadState.isLoadingMore = true;
    const month = monthBefore(oldest);
    let answer: QueryAnswer<HabitDaySummary[]> = { isSuccessful: false };
    await this.enqueueLoad(async () => {
      answer = await this.fetchSummaries([month]);
      const { habitData, scrollableCalendarData } = useHabitCalendarStore.getState();
      return {
        ...(answer.isSuccessful
          ? { habitData: { ...habitData, ...daysOf(answer.data) } }
          : { loadError: answer.errorMessage ?? '' }),
        scrollableCalendarData: [...scrollableCalendarData, month],
      };
    });
    loadState.isLoadingMore = false;
    const { isSuccessful, errorMessage } = answer;
    if (!isSuccessful) return { isSuccessful, errorMessage };
    // The server responds again, so months that failed before need not wait any longer.
    this.loadRetry.loadNow();
    return { isSuccessful };
  }

  /** `months` follow one another, newest first. */
  private fetchSummaries(months: readonly CalendarMonth[]) {
    const query = new GetHabitSummariesQuery(firstMomentOf(months.at(-1)!), lastMomentOf(months[0]!));
    return this.queryProcessor.processAsync(query);
  }

  /** Runs loads in sequence, so that none overwrites a newer response. */
  private enqueueLoad(load: () => Promise<Partial<HabitCalendarStoreState>>): Promise<void> {
    const { loadState } = this;
    loadState.lastLoad = loadState.lastLoad.then(async () => {
      if (loadState !== this.loadState) return;
      useHabitCalendarStore.setState({ isFetching: true });
      const changes = await load();
      if (loadState !== this.loadState) return;
      useHabitCalendarStore.setState({ ...changes, isFetching: false });
      if (changes.loadError !== undefined) this.loadRetry.schedule(this.onChange);
    });
    return loadState.lastLoad;
  }

  private readonly onChange = () => void this.updateCalendarData();

  /** The store's own months are from when the code was loaded, which can be days before the start. */
  private listPresentMonths(): void {
    useHabitCalendarStore.setState(({ scrollableCalendarData }) => ({
      scrollableCalendarData: initialCalendarMonths(new Date(), scrollableCalendarData.at(-1)),
    }));
  }

  private readonly onNewMonth = () => {
    this.listPresentMonths();
    void this.updateCalendarData();
  };

  private readonly forget = () => {
    this.loadState = newLoadState();
    this.loadRetry.stop();
    const { isInitialized } = useHabitCalendarStore.getState();
    useHabitCalendarStore.setState({
      ...INITIAL_HABIT_CALENDAR_STORE_STATE,
      scrollableCalendarData: initialCalendarMonths(new Date()),
      isInitialized,
    });
  };
}
