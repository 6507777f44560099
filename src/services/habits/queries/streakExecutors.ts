import type { IAsyncQueryExecutor } from '@orlenta/lumetra';

import { ErrorNames } from '#/constants/AppConstantsIndex';

import { AppApiQueryExecutor } from '../../cqrs/AppApiQueryExecutor';
import type { GetHabitStreakDetailQuery, GetHabitStreaksListQuery } from './habitQueries';

export class GetHabitStreaksListQueryExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetHabitStreaksListQuery>
{
  readonly identifier = 'GetHabitStreaksListQuery';

  executeAsync({ take, page }: GetHabitStreaksListQuery) {
    return this.fetch(`/api/v1/user/habitStreak/${take}/${page}`, {
      message: ErrorNames.GetHabitStreaksListQueryFailed,
      tag: 'GetHabitStreaksListQueryExecutor.execute',
    });
  }
}

export class GetHabitStreakDetailQueryExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetHabitStreakDetailQuery>
{
  readonly identifier = 'GetHabitStreakDetailQuery';

  executeAsync({ habitId }: GetHabitStreakDetailQuery) {
    return this.fetch(`/api/v1/user/habitStreak/${encodeURIComponent(habitId)}`, {
      message: ErrorNames.GetHabitStreakDetailQueryFailed,
      tag: 'GetHabitStreakDetailQueryExecutor.execute',
    });
  }
}
