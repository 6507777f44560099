import type { CalendarDay, Habit, HabitItem, HabitStickerRequest } from '@orlenta/contract';
import { LumetraPubSub, type LumetraPubSubData, LumetraPubSubToken, sleep } from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import type { HabitItemUpdateFailPubSubData } from '#/messages';
import {
  CommitCompletionStatusUpdateCommand,
  CommitStickerUpdateCommand,
} from '#/services/cqrs/CommandsIndex';
import { GetHabitDataQuery } from '#/services/habits/queries/habitQueries';
import type { HabitGroup, StickerType } from '#/services/habits/records';
import { resolveService } from '#/services/serviceLocator';
import { createStore } from '#/stores/createStore';

import { daySpan } from '#/services/habits/records/daySpan';
import { keepUnchanged } from './keepUnchanged';

/** How long the skeleton stays after the answer. */
const SKELETON_REST = 1000;
/** A sticker lands when its sheet is on the way out. */
const STICKER_DELAY = 100;

const { HABIT_ITEM_UPDATED, HABIT_STICKER_UPDATED, HABIT_STICKER_DELETED, HABIT_ITEM_UPDATE_FAIL } =
  PubSubToken;
const CONFIRMATIONS = [HABIT_ITEM_UPDATED, HABIT_STICKER_UPDATED, HABIT_STICKER_DELETED];
const OTHER_CHANGES = [
  PubSubToken.HABIT_ITEM_ADDED,
  PubSubToken.HABIT_ITEM_DELETED,
  PubSubToken.HABIT_ITEM_SKIPPED,
  PubSubToken.RESET_HABITS_DATA,
  LumetraPubSubToken.LANGUAGE_UPDATE,
];

/** What "HABIT_ITEM_UPDATED" and the messages of the stickers carry. */
type Confirmation = LumetraPubSubData<Habit[] | Pick<HabitStickerRequest, 'habitId'>>;

/** The habits of the selected day: shows what a person does at once, and follows the server. */
export class DayList {
  readonly view = createStore({
    /** Absent until the day's first answer. */
    groups: undefined as HabitGroup[] | undefined,
    isLoading: true,
  });

  private readonly queryProcessor = resolveService('IQueryProcessor');
  private readonly commandBus = resolveService('ICommandBus');
  private readonly crashlytics = resolveService('ICrashlyticsService');

  private day?: CalendarDay;
  /** What the server last sent. A refused change goes back to it. */
  private answered?: HabitGroup[];
  private newestRequest = 0;
  private newestAnswer = 0;
  private skeletonRequest = 0;
  private skeletonEnd?: ReturnType<typeof setTimeout>;
  private changes = 0;
  /** The habit of every change that the server has not answered yet. */
  private unconfirmed: string[] = [];

  constructor(private readonly showFailure: (message?: string) => void) {}

  /** Keeps to a day until the returned function is called. */
  open(day: CalendarDay): () => void {
    this.day = day;
    this.answered = undefined;
    this.unconfirmed = [];
    this.view.setState({ groups: undefined });
    void this.load({ withSkeleton: true });

    CONFIRMATIONS.forEach((topic) => LumetraPubSub.subscribe(topic, this.onConfirmed));
    OTHER_CHANGES.forEach((topic) => LumetraPubSub.subscribe(topic, this.onChanged));
    LumetraPubSub.subscribe(PubSubToken.REMOTE_DATA_MAY_HAVE_CHANGED, this.reloadQuietly);
    LumetraPubSub.subscribe(HABIT_ITEM_UPDATE_FAIL, this.onRefused);
    return () => {
      this.day = undefined;
      clearTimeout(this.skeletonEnd);
      [this.onConfirmed, this.onChanged, this.reloadQuietly, this.onRefused].forEach(
        LumetraPubSub.unsubscribe,
      );
    };
  }

  readonly retry = () => void this.load({ withSkeleton: true });

  /** Answers whether that was the last open habit of the day. */
  async tick({ id }: HabitItem): Promise<boolean> {
    const context = { habitGroups: this.view.getState().groups ?? [], selectedHabitId: id! };
    const command = new CommitCompletionStatusUpdateCommand(context);
    this.beginChange(id!);
    await this.commandBus.sendAsync(command);
    const { computedHabitsState: state } = command;
    if (state) this.view.setState({ groups: state.newHabitsData });
    else this.reportMissing('computedHabitsState', command, 'TodayList.onHabitItemCompletePress');
    return state?.isAllHabitsDone ?? false;
  }

  readonly putSticker = async (
    habitId: string,
    stickerId: StickerType,
    action: 'update' | 'delete',
  ): Promise<void> => {
    await sleep(STICKER_DELAY);
    const context = { habitGroups: this.view.getState().groups ?? [], habitId, stickerId, action };
    // The habit may have left the list while the sheet was open. No confirmation would ever come for it.
    if (!context.habitGroups.some(({ data }) => data.some(({ id }) => id === habitId))) return;
    const command = new CommitStickerUpdateCommand(context);
    this.beginChange(habitId);
    await this.commandBus.sendAsync(command);
    const groups = command.computedHabitGroupsState;
    if (groups) this.view.setState({ groups });
    else this.reportMissing('computedHabitGroupsState', command, 'TodayList.onStickerSelect');
  };

  private async load({ withSkeleton }: { withSkeleton: boolean }): Promise<void> {
    const { day, changes } = this;
    if (day === undefined) return;
    const request = ++this.newestRequest;
    const wasSettled = this.unconfirmed.length === 0;
    if (withSkeleton) {
      this.skeletonRequest = request;
      clearTimeout(this.skeletonEnd);
      this.view.setState({ isLoading: true });
    }

    const answer = await this.queryProcessor.processAsync(new GetHabitDataQuery(...daySpan(day)));
    if (day !== this.day) return;
    if (request >= this.skeletonRequest) {
      clearTimeout(this.skeletonEnd);
      this.skeletonEnd = setTimeout(() => this.view.setState({ isLoading: false }), SKELETON_REST);
    }
    if (!answer.isSuccessful) {
      if (answer.errorMessage) this.showFailure(answer.errorMessage);
      return;
    }
    if (request < this.newestAnswer) return;
    this.newestAnswer = request;
    this.answered = answer.data;
    // Without a change that it may not know of. The confirmation of that change brings the next answer.
    if (wasSettled && changes === this.changes) this.show(answer.data);
  }

  private show(groups: HabitGroup[] | undefined): void {
    this.view.setState(({ groups: shown }) => ({ groups: groups && keepUnchanged(shown, groups) }));
  }

  private beginChange(habitId: string): void {
    this.changes++;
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

  private readonly onChanged = () => void this.load({ withSkeleton: true });

  private readonly onRefused = (_topic: string, { data }: HabitItemUpdateFailPubSubData): void => {
    // What else was not answered yet is taken back with it, and comes again when it is confirmed.
    this.unconfirmed = [];
    this.show(this.answered);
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
