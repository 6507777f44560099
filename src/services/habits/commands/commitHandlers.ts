import { startOfDay } from '@orlenta/contract';
import type { IAsyncCommandHandler } from '@orlenta/lumetra';

import { resolveService } from '../../serviceLocator';
import { findItem, withChanges, withCompletion } from '../records/changeGroups';
import { nowOnDay } from '../records/nowOnDay';
import type { CommitCompletionStatusUpdateCommand, CommitStickerUpdateCommand } from './commitCommands';
import {
  DeleteHabitStickerCommand,
  UpdateHabitCompletionStatusCommand,
  UpdateStickerHabitDataCommand,
} from './habitCommands';

export class CommitCompletionStatusUpdateCommandHandler implements IAsyncCommandHandler<CommitCompletionStatusUpdateCommand> {
  readonly identifier = 'CommitCompletionStatusUpdateCommand';
  private readonly commandBus = resolveService('ICommandBus');

  async handleAsync(command: CommitCompletionStatusUpdateCommand): Promise<void> {
    const { habitGroups, selectedHabitId, day } = command.context;
    const isCompleted = !findItem(habitGroups, selectedHabitId)?.isCompleted;
    const groups = withCompletion(habitGroups, selectedHabitId, isCompleted);
    command.computedHabitsState = {
      newHabitsData: groups,
      isAllHabitsDone: groups.every(({ data }) => data.every((item) => item.isCompleted)),
    };

    const habitData = findItem(groups, selectedHabitId);
    if (!habitData) return;
    const completionDate = nowOnDay(day === undefined ? habitData.date : startOfDay(day));
    void this.commandBus.sendAsync(
      new UpdateHabitCompletionStatusCommand({ habitData, completionDate, isCompleted }),
    );
  }
}

export class CommitStickerUpdateCommandHandler implements IAsyncCommandHandler<CommitStickerUpdateCommand> {
  readonly identifier = 'CommitStickerUpdateCommand';
  private readonly commandBus = resolveService('ICommandBus');

  async handleAsync(command: CommitStickerUpdateCommand): Promise<void> {
    const { habitGroups, habitId, stickerId, action } = command.context;
    const sticker = action === 'delete' ? null : stickerId;
    command.computedHabitGroupsState = withChanges(habitGroups, habitId, { sticker });

    if (!findItem(habitGroups, habitId)) return;
    void this.commandBus.sendAsync(
      sticker === null
        ? new DeleteHabitStickerCommand({ habitId })
        : new UpdateStickerHabitDataCommand({ habitId, sticker }),
    );
  }
}
