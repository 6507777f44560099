import type { Habit, HabitSkipRequest } from '@orlenta/contract';
import { type IAsyncCommandHandler, LumetraPubSub, reportOutcome } from '@orlenta/lumetra';

import { Events } from '#/constants/events';
import { HabitItemSkippedPubSubData } from '#/messages';
import { useDateSelectionFromWeeklyCalendarStore } from '#/stores';

import { reportFailure } from '../../cqrs/reportFailure';
import { logEvent } from '../../events/logEvent';
import { resolveService } from '../../serviceLocator';
import { nowOnDay } from '../records/nowOnDay';
import type { DeleteHabitItemCommand, SkipHabitItemCommand } from './habitCommands';
import { inOrder } from './inOrder';
import { HabitItemDeletedPubSubData } from './messages';

const eventParametersOf = ({ id, isCustom, title, presetId }: Habit) => ({
  isCustom,
  name: title,
  preset: presetId,
  habitId: id,
});

export class SkipHabitItemCommandHandler implements IAsyncCommandHandler<SkipHabitItemCommand> {
  readonly identifier = 'SkipHabitItemCommand';
  private readonly appApi = resolveService('IAppApiService');

  async handleAsync(command: SkipHabitItemCommand): Promise<void> {
    const { habitData } = command.habit;
    const { selectedDate } = useDateSelectionFromWeeklyCalendarStore.getState();
    const body = { habitId: habitData.id, skipDate: nowOnDay(selectedDate) } satisfies HabitSkipRequest;
    const response = await inOrder(body.habitId, () => this.appApi.post('/api/v1/habit/skip', body));
    reportOutcome(command, response);
    if (!response.isSuccessful) {
      const tag = 'SkipHabitItemCommand.handleAsync';
      reportFailure('SkipHabitItemCommand failed.', tag, { response, command });
      return;
    }
    logEvent(Events.HABIT_DELETED, { ...eventParametersOf(habitData), isSkipped: true });
    LumetraPubSub.publish(new HabitItemSkippedPubSubData(habitData.id));
  }
}

export class DeleteHabitItemCommandHandler implements IAsyncCommandHandler<DeleteHabitItemCommand> {
  readonly identifier = 'DeleteHabitItemCommand';
  private readonly appApi = resolveService('IAppApiService');

  async handleAsync(command: DeleteHabitItemCommand): Promise<void> {
    const { habitData, referrerScreen } = command.habit;
    const path = `/api/v1/habit/${encodeURIComponent(habitData.id)}` as const;
    const response = await inOrder(habitData.id, () => this.appApi.delete(path));
    // Another device has deleted it, or an earlier press did so and its response was lost.
    const isGone = response.error?.source === 'api' && response.error.errorCode === 'NOT_FOUND';
    if (isGone) command.result = true;
    else reportOutcome(command, response);
    if (!command.result) {
      const tag = 'DeleteHabitItemCommandHandler.handleAsync';
      reportFailure('DeleteHabitItemCommand failed.', tag, { response, command });
      return;
    }
    const parameters = { ...eventParametersOf(habitData), isSkipped: false, page: referrerScreen };
    if (!isGone) logEvent(Events.HABIT_DELETED, parameters);
    LumetraPubSub.publish(new HabitItemDeletedPubSubData(habitData.id));
  }
}
