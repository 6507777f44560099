import type { HabitItem } from '@orlenta/contract';
import { type IAsyncQueryExecutor, LumetraPubSub } from '@orlenta/lumetra';

import { HabitDataChangedPubSubData } from '#/messages';

import { AppApiQueryExecutor, freshly, timeSpan } from '../../cqrs/AppApiQueryExecutor';
import type { QueryAnswer } from '../../cqrs/QueryAnswer';
import { resolveService } from '../../serviceLocator';
import { watchSignedInUser } from '../../user/watchSignedInUser';
import { groupHabits, type HabitGroup } from '../records/groupHabits';
import type { GetHabitDataQuery } from './habitQueries';

export class GetHabitDataQueryExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetHabitDataQuery>
{
  readonly identifier = 'GetHabitData';
  private readonly localization = resolveService('ILocalizationService');

  async executeAsync({ startDate, endDate }: GetHabitDataQuery): Promise<QueryAnswer<HabitGroup[]>> {
    const isSameUser = watchSignedInUser();
    const answer = await this.fetch<HabitItem[]>(
      freshly(`/api/v1/habit/details/${timeSpan(startDate, endDate)}`),
      { message: 'GetHabitDataQuery failed.', tag: 'GetHabitDataQueryExecutor.executeAsync' },
    );
    if (!answer.isSuccessful) return answer;

    const habitData = answer.data ?? [];
    // The home-screen widget shows it, which must not keep the habits of somebody who has signed out.
    if (isSameUser()) {
      LumetraPubSub.publish(new HabitDataChangedPubSubData({ habitData, date: startDate.toISOString() }));
    }
    return { isSuccessful: true, data: groupHabits(habitData, { startDate, endDate }, this.localization) };
  }
}
