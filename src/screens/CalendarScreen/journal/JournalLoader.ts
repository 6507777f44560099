import { type CalendarDay, dayOf, startOfDay } from '@orlenta/contract';
import dayjs from 'dayjs';

import { type FailureCause, OUTDATED_DATA_MS, type ShowFailure } from '#/hooks';
import type { QueryAnswer } from '#/services/cqrs/QueryAnswer';
import { daySpan } from '#/services/habits/records/daySpan';
import { GetJournalDetailsQuery, type JournalMonthSection } from '#/services/journal/queries';
import { createStore } from '#/stores/createStore';
import { LoadRetry } from '#/utilities/LoadRetry';

/** How many months back each window begins. The journal ends with the last one. */
const WINDOW_MONTHS = [3, 6, 9, 12, 13];

interface DayWindow {
  first: CalendarDay;
  last: CalendarDay;
}

/** Whole days, newest window first, without gap or overlap. */
function windowsBefore(today: CalendarDay): DayWindow[] {
  const firstDays = WINDOW_MONTHS.map((months) =>
    dayOf(dayjs(startOfDay(today)).subtract(months, 'month').toDate()),
  );
  return firstDays.map((first, index) => ({ first, last: (firstDays[index - 1] ?? today + 1) - 1 }));
}

/** A month that the edge of a window has cut in two becomes one section again. */
function joinSections(older: JournalMonthSection[], newer: JournalMonthSection[]): JournalMonthSection[] {
  const [before, after] = [older.at(-1), newer[0]];
  return before && after && before.month === after.month && before.year === after.year
    ? [...older.slice(0, -1), { ...after, data: [...before.data, ...after.data] }, ...newer.slice(1)]
    : [...older, ...newer];
}

interface JournalState {
  /** Oldest first. Undefined while it is not known what the journal holds. */
  sections?: JournalMonthSection[];
  /** Known only while there are no sections. */
  hasNoHabits: boolean;
  isLoadingMore: boolean;
  /** The last full load failed. */
  hasFailed: boolean;
  errorMessage?: string;
}

interface JournalSource {
  fetch: (query: GetJournalDetailsQuery) => Promise<QueryAnswer<JournalMonthSection[] | null>>;
  onFailure: ShowFailure;
  /** The day that the journal opens on. A full load goes back at least that far. */
  targetDay?: CalendarDay;
}

/** One walk back through the windows. Once it is no longer the loader's current one, it changes nothing. */
interface Walk {
  cause: FailureCause;
  isFullLoad: boolean;
  remainingWindows: DayWindow[];
}

/** Loads the journal backwards in windows of three months, skipping the empty ones. */
export class JournalLoader {
  readonly store = createStore<JournalState>({ hasNoHabits: false, isLoadingMore: false, hasFailed: false });
  private currentWalk?: Walk;
  private isReloadWanted = false;
  /** The user has changed something since the list was loaded. */
  private isOutdated = false;
  private readonly loadRetry = new LoadRetry();
  /** The windows that are older than the list. */
  private olderWindows: DayWindow[] = [];

  constructor(private readonly source: JournalSource) {}

  /**
   * Call it after a change that the user has made, and `reload` once the journal is in front. A load under way would lack
   * the change, so it ends. An empty journal is unknown until it has loaded again.
   */
  markOutdated(): void {
    if (this.currentWalk?.isFullLoad) this.currentWalk = undefined;
    this.isOutdated = true;
    if (this.store.getState().sections?.length === 0) this.forget();
  }

  /** Loads everything that is listed again; the list stays meanwhile. Calls during a load lead to one more. */
  async reload(cause: FailureCause = 'load'): Promise<void> {
    if (this.currentWalk?.isFullLoad) {
      this.isReloadWanted = true;
      return;
    }
    const today = dayOf(new Date());
    const oldestListed = this.store.getState().sections?.[0]?.data[0];
    const reach = Math.min(this.source.targetDay ?? today, oldestListed ? dayOf(oldestListed.date) : today);
    this.isReloadWanted = false;
    this.loadRetry.cancel();
    this.store.setState(({ hasFailed }) => ({
      isLoadingMore: false,
      // A load that repeats itself does not replace the message of the failure by a skeleton.
      hasFailed: hasFailed && cause === 'retry',
    }));
    const walk = { cause, isFullLoad: true, remainingWindows: windowsBefore(today) };
    if (this.isOutdated) setTimeout(() => walk === this.currentWalk && this.forget(), OUTDATED_DATA_MS);
    await this.walkBack(walk, reach);
    if (this.isReloadWanted) await this.reload();
  }

  async loadMore(): Promise<void> {
    if (this.currentWalk || this.olderWindows.length === 0) return;
    this.store.setState({ isLoadingMore: true });
    await this.walkBack(
      { cause: 'load', isFullLoad: false, remainingWindows: [...this.olderWindows] },
      Infinity,
    );
  }

  /** Discards the responses that are still pending. */
  stop(): void {
    this.currentWalk = undefined;
    this.isReloadWanted = false;
    this.loadRetry.stop();
  }

  private forget(): void {
    this.store.setState({ sections: undefined });
  }

  /** Asks for one window after the other, until something was found and the day `reach` is covered. */
  private async walkBack(walk: Walk, reach: CalendarDay): Promise<void> {
    this.currentWalk = walk;
    const { isFullLoad, remainingWindows } = walk;
    let found: JournalMonthSection[] = [];
    let hasNoHabits = false;

    for (const { first, last } of [...remainingWindows]) {
      // Only an empty journal says whether there are habits.
      const checksHabits = isFullLoad && found.length === 0 && remainingWindows.length === 1;
      const answer = await this.source.fetch(
        new GetJournalDetailsQuery(...daySpan(first, last), checksHabits),
      );
      if (walk !== this.currentWalk) return;
      if (!answer.isSuccessful) {
        this.currentWalk = undefined;
        if (answer.isOfPreviousUser) {
          this.isReloadWanted = isFullLoad;
          return this.store.setState({ isLoadingMore: false });
        }
        if (isFullLoad) this.loadRetry.schedule(() => void this.reload('retry'));
        const { errorMessage } = answer;
        const isListed = !!this.store.getState().sections?.length && !(isFullLoad && this.isOutdated);
        this.store.setState({ isLoadingMore: false, hasFailed: isFullLoad, errorMessage });
        // Without a list the screen says it itself.
        if (isListed) this.source.onFailure(errorMessage, walk.cause);
        else this.forget();
        return;
      }
      remainingWindows.shift();
      if (checksHabits) hasNoHabits = answer.data?.length === 0;
      found = joinSections(answer.data ?? [], found);
      if (found.length > 0 && first <= reach) break;
    }

    this.currentWalk = undefined;
    if (isFullLoad) {
      this.loadRetry.stop();
      this.isOutdated = false;
    }
    this.olderWindows = remainingWindows;
    this.store.setState(({ sections = [] }) =>
      isFullLoad
        ? { sections: found, hasNoHabits, hasFailed: false }
        : { sections: joinSections(found, sections), isLoadingMore: false },
    );
  }
}
