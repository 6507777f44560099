import { Command } from '@orlenta/lumetra';

import type { HabitGroup } from '../records/groupHabits';
import type { StickerType } from '../records/stickers';

/**
 * Optimistic updates of the shown list. Their output is there when `sendAsync` has resolved;
 * should the server refuse later, "HABIT_ITEM_UPDATE_FAIL" says so, and the groups that went in are still as they
 * were.
 */

export class CommitCompletionStatusUpdateCommand extends Command {
  readonly identifier = 'CommitCompletionStatusUpdateCommand';
  computedHabitsState?: { newHabitsData: HabitGroup[]; isAllHabitsDone: boolean };

  constructor(readonly context: { habitGroups: readonly HabitGroup[]; selectedHabitId: string }) {
    super();
  }
}

export class CommitStickerUpdateCommand extends Command {
  readonly identifier = 'CommitStickerUpdateCommand';
  computedHabitGroupsState?: HabitGroup[];

  constructor(
    readonly context: {
      habitGroups: readonly HabitGroup[];
      habitId: string;
      stickerId: StickerType;
      action: 'update' | 'delete';
    },
  ) {
    super();
  }
}
