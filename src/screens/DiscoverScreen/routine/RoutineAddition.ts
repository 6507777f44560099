import type { Habit } from '@orlenta/contract';
import type { Command } from '@orlenta/lumetra';

import { DeleteHabitItemCommand, InsertOrUpdateHabitCommand } from '#/services/habits/commands/habitCommands';
import { NewHabitIds } from '#/services/habits/NewHabitIds';
import { resolveService } from '#/services/serviceLocator';

/**
 * Adds the selected habits of a routine. The server may have saved them even though the response was lost, so the next
 * attempt updates the habits of the one before, and deletes those that are no longer selected.
 */
export class RoutineAddition {
  private readonly commandBus = resolveService('ICommandBus');
  private readonly newIds = new NewHabitIds();
  private readonly sent = new Map<Habit['presetId'], Habit & { newId: string }>();

  /** Resolves to the command that decided the outcome. */
  async run(habits: readonly Habit[]): Promise<Command> {
    for (const [presetId, habit] of this.sent) {
      if (habits.some((selected) => selected.presetId === presetId)) continue;
      const removal = new DeleteHabitItemCommand({ habitData: { ...habit, id: habit.newId } });
      if (!(await this.send(removal)).result) return removal;
      this.sent.delete(presetId);
    }
    const additions = habits.map((habit) => ({
      ...habit,
      newId: this.newIds.idFor(habit, this.sent.get(habit.presetId)?.newId),
    }));
    additions.forEach((habit) => this.sent.set(habit.presetId, habit));
    return this.send(new InsertOrUpdateHabitCommand(additions));
  }

  private async send(command: Command): Promise<Command> {
    await this.commandBus.sendAsync(command);
    return command;
  }
}
