import { type HabitDaySummary, partsOf } from '@orlenta/contract';
import { AuthLoginPubSubData, AuthLogoutPubSubData, LumetraPubSub, sleep } from '@orlenta/lumetra';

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

const CHANGES = [...HABIT_CHANGE_TOPICS, OnboardingCompletePubSubData.token];

/** A save is announced in several messages, and so is a start of the app: they share a request. */
const PAUSE_MS = 20;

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

/** What is under way for one sign-in. The next one does not wait for it, and takes nothing from it. */
const newWork = () => ({ lastLoad: Promise.resolve(), isUpdateWaiting: false, isLoadingMore: false });

/** Token "IHabitCalendarDataManager": fills the habit calendar store for the months that the calendar lists. */
export class HabitCalendarDataManager {
  private readonly queryProcessor = resolveService('IQueryProcessor');
  private work = newWork();

  constructor() {
    CHANGES.forEach((token) => LumetraPubSub.subscribe(token, this.onChange));
    LumetraPubSub.subscribe(AuthLoginPubSubData.token, this.onLogin);
    LumetraPubSub.subscribe(AuthLogoutPubSubData.token, this.onLogout);
    useCalendarDayStore.subscribe(({ today }) => today - partsOf(today).dayOfMonth, this.onNewMonth);
  }

  async init(): Promise<void> {
    useHabitCalendarStore.setState({ isInitialized: true });
    await this.updateCalendarData();
  }

  /** Loads all listed months. However much changes during a load, one more follows it. */
  async updateCalendarData(): Promise<void> {
    const { work } = this;
    const isReady = useHabitCalendarStore.getState().isInitialized;
    if (!isReady || !useAuthenticationStore.getState().isAuthenticated || work.isUpdateWaiting) return;
    work.isUpdateWaiting = true;
    await this.loadInTurn(async () => {
      await sleep(PAUSE_MS);
      work.isUpdateWaiting = false;
      const months = useHabitCalendarStore.getState().scrollableCalendarData;
      const { isSuccessful, data } = await this.fetchSummaries(months.at(-1)!, months[0]!);
      return isSuccessful ? { habitData: daysOf(data) } : {};
    });
  }

  /** Lists one month more, also when its days could not be loaded. */
  async loadMorePreviousMonth(): Promise<{ isSuccessful: boolean; errorMessage?: string }> {
    const { work } = this;
    const oldest = useHabitCalendarStore.getState().scrollableCalendarData.at(-1);
    const isOldestOfAll = oldest?.year === MIN_DATE_TO_SHOW.year && oldest.month === MIN_DATE_TO_SHOW.month;
    if (!oldest || isOldestOfAll || work.isLoadingMore) return { isSuccessful: false };

    work.isLoadingMore = true;
    const month = monthBefore(oldest);
    let answer: QueryAnswer<HabitDaySummary[]> = { isSuccessful: false };
    await this.loadInTurn(async () => {
      answer = await this.fetchSummaries(month, month);
      const { habitData, scrollableCalendarData } = useHabitCalendarStore.getState();
      return {
        habitData: { ...habitData, ...daysOf(answer.data) },
        scrollableCalendarData: [...scrollableCalendarData, month],
      };
    });
    work.isLoadingMore = false;
    const { isSuccessful, errorMessage } = answer;
    return isSuccessful ? { isSuccessful } : { isSuccessful, errorMessage };
  }

  private fetchSummaries(oldest: CalendarMonth, newest: CalendarMonth) {
    const query = new GetHabitSummariesQuery(firstMomentOf(oldest), lastMomentOf(newest));
    return this.queryProcessor.processAsync(query);
  }

  /** One load after the other, so that none writes over what another has just brought. */
  private loadInTurn(load: () => Promise<Partial<HabitCalendarStoreState>>): Promise<void> {
    const { work } = this;
    work.lastLoad = work.lastLoad.then(async () => {
      if (work !== this.work) return;
      useHabitCalendarStore.setState({ isFetching: true });
      const changes = await load();
      if (work === this.work) useHabitCalendarStore.setState({ ...changes, isFetching: false });
    });
    return work.lastLoad;
  }

  private readonly onChange = () => void this.updateCalendarData();

  private readonly onNewMonth = () => {
    useHabitCalendarStore.setState(({ scrollableCalendarData }) => ({
      scrollableCalendarData: initialCalendarMonths(new Date(), scrollableCalendarData.at(-1)),
    }));
    void this.updateCalendarData();
  };

  private readonly onLogin = () => {
    if (!this.work.isUpdateWaiting) this.work = newWork();
    void this.updateCalendarData();
  };

  private readonly onLogout = () => {
    this.work = newWork();
    const { isInitialized } = useHabitCalendarStore.getState();
    useHabitCalendarStore.setState({
      ...INITIAL_HABIT_CALENDAR_STORE_STATE,
      scrollableCalendarData: initialCalendarMonths(new Date()),
      isInitialized,
    });
  };
}
