import { type IAsyncQueryExecutor, LatestGuard, LumetraPubSub } from '@orlenta/lumetra';

import { HabitDataChangedPubSubData } from '#/messages';

import { AppApiQueryExecutor, withoutCache, dateRangePath } from '../../cqrs/AppApiQueryExecutor';
import type { QueryAnswer } from '../../cqrs/QueryAnswer';
import { resolveService } from '../../serviceLocator';
import { groupHabits, type HabitGroup } from '../records/groupHabits';
import type { GetHabitDataQuery } from './habitQueries';

export class GetHabitDataQueryExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetHabitDataQuery>
{
  readonly identifier = 'GetHabitData';
  private readonly localization = resolveService('ILocalizationService');
  private readonly requests = new LatestGuard();

  async executeAsync({ startDate, endDate }: GetHabitDataQuery): Promise<QueryAnswer<HabitGroup[]>> {
    const date = startDate.toISOString();
    const accept = this.requests.startReload(date);
    const answer = await this.fetch(
      withoutCache(`/api/v1/habit/details/${dateRangePath(startDate, endDate)}`),
      { message: 'GetHabitDataQuery failed.', tag: 'GetHabitDataQueryExecutor.executeAsync' },
    );
    if (!answer.isSuccessful) return answer;

    const habitData = answer.data;
    // The home-screen widget shows this, so it must not be a stale answer.
    if (accept()) LumetraPubSub.publish(new HabitDataChangedPubSubData({ habitData, date }));
    return { isSuccessful: true, data: groupHabits(habitData, { startDate, endDate }, this.localization) };
  }
}
