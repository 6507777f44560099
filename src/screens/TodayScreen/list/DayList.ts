import type { CalendarDay, Habit, HabitItem, HabitStickerRequest } from '@orlenta/contract';
import {
  LatestGuard,
  LumetraPubSub,
  type LumetraPubSubData,
  LumetraPubSubToken,
  sleep,
} from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import type { FailureCause, ShowFailure } from '#/hooks';
import { type HabitItemUpdateFailPubSubData, OWN_CHANGE_TOPICS } from '#/messages';
import {
  CommitCompletionStatusUpdateCommand,
  CommitStickerUpdateCommand,
} from '#/services/cqrs/CommandsIndex';
import { GetHabitDataQuery } from '#/services/habits/queries/habitQueries';
import type { HabitGroup, StickerType } from '#/services/habits/records';
import { findItem, withCompletion } from '#/services/habits/records/changeGroups';
import { daySpan } from '#/services/habits/records/daySpan';
import { resolveService } from '#/services/serviceLocator';
import { createStore } from '#/stores/createStore';
import { LoadRetry } from '#/utilities/LoadRetry';

import { keepUnchanged } from './keepUnchanged';
import { withShownPlaces } from './withShownPlaces';

/** How long the skeleton stays after the response. */
const SKELETON_HIDE_DELAY_MS = 1000;
/** Until then a ticked row stays, so that the next press hits the habit that the user has aimed at. */
const SORT_DELAY_MS = 1000;
/** The sticker appears once its sheet has started to close. */
const STICKER_DELAY_MS = 100;

const { HABIT_ITEM_UPDATED, HABIT_STICKER_UPDATED, HABIT_STICKER_DELETED, HABIT_ITEM_UPDATE_FAIL } =
  PubSubToken;
const CONFIRMATION_TOPICS = [HABIT_ITEM_UPDATED, HABIT_STICKER_UPDATED, HABIT_STICKER_DELETED];
const SKELETON_RELOAD_TOPICS = [
  PubSubToken.HABIT_ITEM_ADDED,
  PubSubToken.HABIT_ITEM_DELETED,
  PubSubToken.HABIT_ITEM_SKIPPED,
  PubSubToken.RESET_HABITS_DATA,
  LumetraPubSubToken.LANGUAGE_UPDATE,
];

/** What "HABIT_ITEM_UPDATED" and the messages of the stickers carry. */
type Confirmation = LumetraPubSubData<Habit[] | Pick<HabitStickerRequest, 'habitId'>>;

interface LoadOptions {
  withSkeleton: boolean;
  cause?: FailureCause;
}

/** The habits of the selected day, updated optimistically and reloaded from the server. */
export class DayList {
  readonly view = createStore({
    /** Absent while it is not known what the day holds. */
    groups: undefined as HabitGroup[] | undefined,
    isLoading: true,
    /** Why it is not known. */
    errorMessage: undefined as string | undefined,
  });

  private readonly queryProcessor = resolveService('IQueryProcessor');
  private readonly commandBus = resolveService('ICommandBus');
  private readonly crashlytics = resolveService('ICrashlyticsService');

  private day?: CalendarDay;
  /** What `view` shows, in the order that its rows take once the user pauses. */
  private groups?: HabitGroup[];
  private sortTimer?: ReturnType<typeof setTimeout>;
  /** The last response. A failed optimistic update is rolled back to it. */
  private serverGroups?: HabitGroup[];
  /** The list lacks a new habit, or still has a deleted one, until a later load succeeds. */
  private isOutdated = false;
  private readonly listChanges = new LatestGuard();
  private readonly requests = new LatestGuard();
  private readonly loadRetry = new LoadRetry();
  private readonly skeletonLoads = new LatestGuard();
  private skeletonTimer?: ReturnType<typeof setTimeout>;
  private readonly changes = new LatestGuard();
  /** The habit of every change that the server has not confirmed yet. */
  private unconfirmed: string[] = [];

  constructor(private readonly showFailure: ShowFailure) {}

  /** Loads a day and subscribes to its changes. Returns the function that unsubscribes. */
  open(day: CalendarDay): () => void {
    this.day = day;
    this.forget();
    this.unconfirmed = [];
    void this.load({ withSkeleton: true });

    CONFIRMATION_TOPICS.forEach((topic) => LumetraPubSub.subscribe(topic, this.onConfirmed));
    SKELETON_RELOAD_TOPICS.forEach((topic) => LumetraPubSub.subscribe(topic, this.onChanged));
    LumetraPubSub.subscribe(PubSubToken.REMOTE_DATA_MAY_HAVE_CHANGED, this.reloadQuietly);
    LumetraPubSub.subscribe(HABIT_ITEM_UPDATE_FAIL, this.onUpdateFailed);
    return () => {
      this.day = undefined;
      this.loadRetry.stop();
      clearTimeout(this.skeletonTimer);
      clearTimeout(this.sortTimer);
      this.sortTimer = undefined;
      [this.onConfirmed, this.onChanged, this.reloadQuietly, this.onUpdateFailed].forEach(
        LumetraPubSub.unsubscribe,
      );
    };
  }

  readonly retry = () => void this.load({ withSkeleton: true, cause: 'press' });

  /** Resolves to whether all habits of the day are now done. */
  async tick({ id }: HabitItem): Promise<boolean> {
    // The items hold the midnight of the time zone that they were loaded in. Further west it is on the day before.
    const context = { habitGroups: this.groups ?? [], selectedHabitId: id, day: this.day };
    const command = new CommitCompletionStatusUpdateCommand(context);
    this.beginChange(id);
    this.postponeSort();
    await this.commandBus.sendAsync(command);
    const { computedHabitsState: state } = command;
    if (state) this.show(state.newHabitsData);
    else this.reportMissing('computedHabitsState', command, 'TodayList.onHabitItemCompletePress');
    return state?.isAllHabitsDone ?? false;
  }

  /** Shows a tick that was made elsewhere. Its outcome arrives as a message. */
  readonly showTick = (habitId: string, isCompleted: boolean): void => {
    const { groups = [] } = this;
    if (!findItem(groups, habitId)) return;
    this.beginChange(habitId);
    this.postponeSort();
    this.show(withCompletion(groups, habitId, isCompleted));
  };

  readonly putSticker = async (
    habitId: string,
    stickerId: StickerType,
    action: 'update' | 'delete',
  ): Promise<void> => {
    await sleep(STICKER_DELAY_MS);
    const context = { habitGroups: this.groups ?? [], habitId, stickerId, action };
    // The habit may have left the list while the sheet was open. No confirmation would ever come for it.
    if (!findItem(context.habitGroups, habitId)) return;
    const command = new CommitStickerUpdateCommand(context);
    this.beginChange(habitId);
    await this.commandBus.sendAsync(command);
    const groups = command.computedHabitGroupsState;
    if (groups) this.show(groups);
    else this.reportMissing('computedHabitGroupsState', command, 'TodayList.onStickerSelect');
  };

  private async load({ withSkeleton, cause = 'load' }: LoadOptions): Promise<void> {
    const { day } = this;
    if (day === undefined) return;
    this.loadRetry.cancel();
    const accept = this.requests.startReload();
    const isLatest = this.requests.watch();
    const isUnchanged = this.changes.watch();
    const hasLatestHabits = this.listChanges.watch();
    const wasSettled = this.unconfirmed.length === 0;
    if (withSkeleton) {
      this.skeletonLoads.start();
      clearTimeout(this.skeletonTimer);
      this.view.setState({ isLoading: true });
    }
    const endsSkeleton = this.skeletonLoads.watch();

    const answer = await this.queryProcessor.processAsync(new GetHabitDataQuery(...daySpan(day)));
    if (day !== this.day) return;
    // The later load says what the day holds.
    if (!answer.isSuccessful && !isLatest()) return;
    if (endsSkeleton()) {
      clearTimeout(this.skeletonTimer);
      this.skeletonTimer = setTimeout(() => this.view.setState({ isLoading: false }), SKELETON_HIDE_DELAY_MS);
    }
    if (!answer.isSuccessful) {
      this.loadRetry.schedule(() => void this.load({ withSkeleton: false, cause: 'retry' }));
      if (this.view.getState().groups?.length && !this.isOutdated)
        return this.showFailure(answer.errorMessage, cause);
      // Without a list the screen says it itself.
      return this.forget(answer.errorMessage);
    }
    if (!hasLatestHabits() || !accept()) return;
    // An older response may lack the change after which the latest load has failed.
    if (isLatest()) this.loadRetry.stop();
    this.serverGroups = answer.data;
    // A response that overlaps an optimistic update may be stale. That update's confirmation reloads again.
    if (!wasSettled || !isUnchanged()) return;
    this.isOutdated = false;
    this.show(answer.data);
  }

  private forget(errorMessage?: string): void {
    this.groups = undefined;
    this.serverGroups = undefined;
    this.isOutdated = false;
    this.view.setState({ groups: undefined, errorMessage });
  }

  private show(groups: HabitGroup[] | undefined): void {
    this.groups = groups && keepUnchanged(this.groups, groups);
    this.view.setState(({ groups: shown }) => ({
      groups: this.groups && this.sortTimer ? withShownPlaces(this.groups, shown) : this.groups,
    }));
  }

  private postponeSort(): void {
    clearTimeout(this.sortTimer);
    this.sortTimer = setTimeout(() => {
      this.sortTimer = undefined;
      this.show(this.groups);
    }, SORT_DELAY_MS);
  }

  private beginChange(habitId: string): void {
    this.changes.start();
    this.unconfirmed.push(habitId);
  }

  /** Other screens change habits too: their confirmations say nothing about the changes made here. */
  private readonly onConfirmed = (_topic: string, { data }: Confirmation): void => {
    const habitIds = Array.isArray(data) ? data.map(({ id }) => id) : [data?.habitId];
    const index = this.unconfirmed.findIndex((id) => habitIds.includes(id));
    if (index >= 0) this.unconfirmed.splice(index, 1);
    void this.load({ withSkeleton: false });
  };

  private readonly reloadQuietly = () => void this.load({ withSkeleton: false });

  private readonly onChanged = (topic: string) => {
    if (OWN_CHANGE_TOPICS.includes(topic)) {
      this.listChanges.start();
      this.isOutdated = true;
    }
    void this.load({ withSkeleton: true });
  };

  private readonly onUpdateFailed = (_topic: string, { data }: HabitItemUpdateFailPubSubData): void => {
    // Other pending updates are rolled back too. They reappear with the reload after their confirmation.
    this.unconfirmed = [];
    this.show(this.serverGroups);
    this.showFailure(data?.errorMessage);
    void this.load({ withSkeleton: false });
  };

  private reportMissing(field: string, command: { identifier: string; context: object }, tag: string): void {
    this.unconfirmed = [];
    this.crashlytics.log('context', { ...command.context });
    this.crashlytics.recordError(new Error(`${field} not found in ${command.identifier}`), tag);
    this.showFailure();
  }
}
