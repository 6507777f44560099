import type { HabitItem } from '@orlenta/contract';
import type { IAsyncCommandHandler } from '@orlenta/lumetra';

import { resolveService } from '../../serviceLocator';
import type { HabitGroup } from '../records/groupHabits';
import { nowOnDay } from '../records/nowOnDay';
import { sortHabits } from '../records/sortHabits';
import type { CommitCompletionStatusUpdateCommand, CommitStickerUpdateCommand } from './commitCommands';
import {
  DeleteHabitStickerCommand,
  UpdateHabitCompletionStatusCommand,
  UpdateStickerHabitDataCommand,
} from './habitCommands';

/** Copies the groups with the changes applied to one habit. The input is not mutated. */
function withChanges(
  groups: readonly HabitGroup[],
  habitId: string,
  changesOf: (item: HabitItem) => Partial<HabitItem>,
): HabitGroup[] {
  const change = (item: HabitItem) => (item.id === habitId ? { ...item, ...changesOf(item) } : item);
  return groups.map((group) => ({ ...group, data: group.data.map(change) }));
}

export class CommitCompletionStatusUpdateCommandHandler implements IAsyncCommandHandler<CommitCompletionStatusUpdateCommand> {
  readonly identifier = 'CommitCompletionStatusUpdateCommand';
  private readonly commandBus = resolveService('ICommandBus');

  async handleAsync(command: CommitCompletionStatusUpdateCommand): Promise<void> {
    const { habitGroups, selectedHabitId } = command.context;
    const isSelected = ({ id }: HabitItem) => id === selectedHabitId;
    const groups = withChanges(habitGroups, selectedHabitId, ({ isCompleted }) => ({
      isCompleted: !isCompleted,
    }));
    // Sort only the habit's group, so that the rows of other groups do not move.
    groups.filter(({ data }) => data.some(isSelected)).forEach(({ data }) => data.sort(sortHabits));
    const items = groups.flatMap(({ data }) => data);
    command.computedHabitsState = {
      newHabitsData: groups,
      isAllHabitsDone: items.every(({ isCompleted }) => isCompleted),
    };

    const habitData = items.find(isSelected);
    if (!habitData) return;
    const completionDate = nowOnDay(habitData.date);
    void this.commandBus.sendAsync(new UpdateHabitCompletionStatusCommand({ habitData, completionDate }));
  }
}

export class CommitStickerUpdateCommandHandler implements IAsyncCommandHandler<CommitStickerUpdateCommand> {
  readonly identifier = 'CommitStickerUpdateCommand';
  private readonly commandBus = resolveService('ICommandBus');

  async handleAsync(command: CommitStickerUpdateCommand): Promise<void> {
    const { habitGroups, habitId, stickerId, action } = command.context;
    const sticker = action === 'delete' ? null : stickerId;
    command.computedHabitGroupsState = withChanges(habitGroups, habitId, () => ({ sticker }));

    if (!habitGroups.some(({ data }) => data.some(({ id }) => id === habitId))) return;
    void this.commandBus.sendAsync(
      sticker === null
        ? new DeleteHabitStickerCommand({ habitId })
        : new UpdateStickerHabitDataCommand({ habitId, sticker }),
    );
  }
}
