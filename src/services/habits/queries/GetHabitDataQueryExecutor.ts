import { type IAsyncQueryExecutor, LumetraPubSub } from '@orlenta/lumetra';

import { HabitDataChangedPubSubData } from '#/messages';

import { AppApiQueryExecutor, withoutCache, dateRangePath } from '../../cqrs/AppApiQueryExecutor';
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
  private lastRequest = 0;
  /** For each date, the request whose answer was published last. */
  private readonly published = new Map<string, number>();

  async executeAsync({ startDate, endDate }: GetHabitDataQuery): Promise<QueryAnswer<HabitGroup[]>> {
    const isSameUser = watchSignedInUser();
    const request = ++this.lastRequest;
    const answer = await this.fetch(
      withoutCache(`/api/v1/habit/details/${dateRangePath(startDate, endDate)}`),
      { message: 'GetHabitDataQuery failed.', tag: 'GetHabitDataQueryExecutor.executeAsync' },
    );
    if (!answer.isSuccessful) return answer;

    const habitData = answer.data ?? [];
    const date = startDate.toISOString();
    // The home-screen widget shows this, so it must not be a stale answer or that of a user who has signed out.
    if (isSameUser() && request > (this.published.get(date) ?? 0)) {
      this.published.set(date, request);
      LumetraPubSub.publish(new HabitDataChangedPubSubData({ habitData, date }));
    }
    return { isSuccessful: true, data: groupHabits(habitData, { startDate, endDate }, this.localization) };
  }
}
