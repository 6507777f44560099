import type { CalendarDay } from '@orlenta/contract';
import { Command } from '@orlenta/lumetra';

import type { HabitGroup } from '../records/groupHabits';
import type { StickerType } from '../records/stickers';

/**
 * Optimistic updates of the shown list. Their output is set when `sendAsync` resolves. A later server failure is
 * published as "HABIT_ITEM_UPDATE_FAIL"; the input groups are never mutated, so the sender can roll back to them.
 */

export class CommitCompletionStatusUpdateCommand extends Command {
  readonly identifier = 'CommitCompletionStatusUpdateCommand';
  computedHabitsState?: { newHabitsData: HabitGroup[]; isAllHabitsDone: boolean };

  constructor(
    readonly context: {
      habitGroups: readonly HabitGroup[];
      selectedHabitId: string;
      /** The day of the groups. Without it, the date of the habit decides. */
      day?: CalendarDay;
    },
  ) {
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
