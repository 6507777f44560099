import type { HabitPreset } from '@orlenta/contract';
import { type IAsyncQueryExecutor, LumetraPubSub } from '@orlenta/lumetra';

import { ErrorNames } from '#/constants/AppConstantsIndex';

import { AppApiQueryExecutor, withoutCache, dateRangePath } from '../../cqrs/AppApiQueryExecutor';
import type { QueryAnswer } from '../../cqrs/QueryAnswer';
import { HabitItemDeletedPubSubData } from '../commands/messages';
import { groupBy } from '../records/groupBy';
import type {
  GetHabitDetailsQuery,
  GetHabitItemDetailQuery,
  GetHabitListQuery,
  GetHabitPresetsQuery,
  GetHabitRemindersQuery,
  GetHabitSummariesQuery,
} from './habitQueries';

export class GetHabitDetailsQueryExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetHabitDetailsQuery>
{
  readonly identifier = 'GetHabitDetails';

  executeAsync({ startDate, endDate }: GetHabitDetailsQuery) {
    const path = `/api/v1/habit/details/${dateRangePath(startDate, endDate)}` as const;
    const tag = 'GetHabitDetailsDataQueryExecutor.executeAsync';
    return this.fetch(withoutCache(path), { message: 'GetHabitDetailsQuery failed.', tag });
  }
}

export class GetHabitItemDetailQueryExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetHabitItemDetailQuery>
{
  readonly identifier = 'GetHabitItemDetail';

  async executeAsync({ habitId, date }: GetHabitItemDetailQuery) {
    const path = `/api/v1/habit/${encodeURIComponent(habitId)}` as const;
    const tag = 'GetHabitItemDetailDataQueryExecutor.executeAsync';
    const answer = await this.fetch(date ? `${path}/${date.toISOString()}` : path, {
      message: 'GetHabitItemDetailQuery failed.',
      tag,
    });
    // Another device has deleted the habit, but the list from which it was opened still shows it.
    if (!answer.isSuccessful && answer.isNotFound)
      LumetraPubSub.publish(new HabitItemDeletedPubSubData(habitId));
    return answer;
  }
}

export class GetHabitListQueryExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetHabitListQuery>
{
  readonly identifier = 'GetHabitList';

  executeAsync() {
    return this.fetch('/api/v1/habit/list', {
      message: 'GetHabitListQueryExecutor failed.',
      tag: 'GetHabitListQueryExecutor.executeAsync',
    });
  }
}

export class GetHabitPresetsExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetHabitPresetsQuery>
{
  readonly identifier = 'GetHabitPresetsQuery';

  async executeAsync(): Promise<QueryAnswer<Record<string, HabitPreset[]>>> {
    const answer = await this.fetch('/api/v1/habit/presets', {
      message: 'GetHabitPresetsQuery failed',
      tag: ErrorNames.GetHabitPresetsQuery,
    });
    if (!answer.isSuccessful) return answer;
    const usable = answer.data.filter(({ title, category }) => title && category);
    return { isSuccessful: true, data: Object.fromEntries(groupBy(usable, ({ category }) => category)) };
  }
}

export class GetHabitSummariesQueryExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetHabitSummariesQuery>
{
  readonly identifier = 'GetHabitSummariesQuery';

  executeAsync({ startDate, endDate }: GetHabitSummariesQuery) {
    const end = new Date(endDate);
    end.setMilliseconds(0);
    return this.fetch(withoutCache(`/api/v1/habit/summary/${dateRangePath(startDate, end)}`), {
      message: 'GetHabitSummariesQuery failed',
      tag: ErrorNames.GetHabitSummariesQuery,
    });
  }
}

export class GetHabitRemindersQueryExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetHabitRemindersQuery>
{
  readonly identifier = 'GetHabitRemindersQuery';

  executeAsync() {
    return this.fetch('/api/v1/habit/reminders', {
      message: 'GetHabitRemindersQuery failed',
      tag: ErrorNames.GetHabitRemindersQuery,
    });
  }
}
