import type { HabitItem, SubhabitCompletion } from '@orlenta/contract';

import {
  UpdateHabitCompletionStatusCommand,
  UpdateSubHabitCompletionStatusCommand,
} from '#/services/cqrs/CommandsIndex';
import { GetHabitItemDetailQuery } from '#/services/cqrs/QueriesIndex';
import { nowOnDay } from '#/services/habits/records/nowOnDay';
import { resolveService } from '#/services/serviceLocator';
import { useDateSelectionFromWeeklyCalendarStore } from '#/stores';
import { createStore } from '#/stores/createStore';

const selectedDate = () => useDateSelectionFromWeeklyCalendarStore.getState().selectedDate;

/**
 * What the sheet of a habit shows and sends: ticks of the habit at once, those of its sub-tasks together at the end.
 */
export class HabitSheet {
  readonly view = createStore({
    /** As its card showed it until it is loaded with its sub-tasks. */
    habit: undefined as HabitItem | undefined,
    isLoading: false,
    isLoaded: false,
  });

  private readonly queryProcessor = resolveService('IQueryProcessor');
  private readonly commandBus = resolveService('ICommandBus');
  private openings = 0;
  private isTicking = false;
  /** Sub-tasks in another state than the server's, with the moment of the change. The server turns each one over. */
  private readonly turnedSubhabits = new Map<string, string>();

  constructor(private readonly showFailure: (message?: string) => void) {}

  /** Answers false when there is nothing to show. */
  async open(item: HabitItem, { withDate }: { withDate: boolean }): Promise<boolean> {
    void this.sendSubhabits();
    const opening = ++this.openings;
    this.view.setState({ habit: item, isLoading: true, isLoaded: false });
    const date = withDate ? new Date(selectedDate()) : undefined;
    const { data, errorMessage } = await this.queryProcessor.processAsync(
      new GetHabitItemDetailQuery(item.id!, date),
    );
    if (opening !== this.openings) return true;

    this.view.setState({ isLoading: false });
    if (data) {
      // The card may have been ticked a moment ago.
      const { isCompleted, completionDate } = item;
      this.view.setState({ habit: { ...data, isCompleted, completionDate }, isLoaded: true });
    } else this.showFailure(errorMessage);
    return data !== undefined;
  }

  async tickHabit(): Promise<void> {
    const { habit: habitData, isLoaded } = this.view.getState();
    if (!habitData || !isLoaded || this.isTicking) return;
    this.isTicking = true;
    const opening = this.openings;
    this.turnHabit();
    const command = new UpdateHabitCompletionStatusCommand({
      habitData,
      completionDate: nowOnDay(selectedDate()),
    });
    await this.commandBus.sendAsync(command);
    this.isTicking = false;
    if (command.result) return;
    if (opening === this.openings) this.turnHabit();
    this.showFailure(command.errorMessage);
  }

  tickSubhabit(id: string): void {
    if (!this.turnedSubhabits.delete(id)) this.turnedSubhabits.set(id, nowOnDay(selectedDate()));
    this.view.setState(({ habit }) => ({
      habit: habit && {
        ...habit,
        subhabits:
          habit.subhabits?.map((subhabit) =>
            subhabit.id === id ? { ...subhabit, isCompleted: !subhabit.isCompleted } : subhabit,
          ) ?? null,
      },
    }));
  }

  /** Sends what was ticked since the last time. */
  async sendSubhabits(): Promise<void> {
    if (!this.turnedSubhabits.size) return;
    const ticks = [...this.turnedSubhabits].map(([subhabitId, completionDate]): SubhabitCompletion => ({
      subhabitId,
      completionDate,
    }));
    this.turnedSubhabits.clear();
    const command = new UpdateSubHabitCompletionStatusCommand(ticks);
    await this.commandBus.sendAsync(command);
    if (!command.result) this.showFailure(command.errorMessage);
  }

  private turnHabit(): void {
    this.view.setState(({ habit }) => ({ habit: habit && { ...habit, isCompleted: !habit.isCompleted } }));
  }
}
