import type { Journal, LogEntry } from '@orlenta/contract';
import type { IAsyncQueryExecutor } from '@orlenta/lumetra';

import { ErrorNames } from '#/constants/AppConstantsIndex';

import { AppApiQueryExecutor, dateRangePath } from '../cqrs/AppApiQueryExecutor';
import { failedAnswer, type QueryAnswer } from '../cqrs/QueryAnswer';
import { resolveService } from '../serviceLocator';
import { GetUserDetailQuery } from '../user/queries';
import { journalMonths } from './journalMonths';
import type { GetJournalDetailsQuery, GetReflectionDataQuery, JournalMonthSection } from './queries';

abstract class JournalQueryExecutor extends AppApiQueryExecutor {
  private readonly crashlytics = resolveService('ICrashlyticsService');

  protected async fetchJournal(
    { startDate, endDate }: { startDate: Date; endDate: Date },
    { name, message, tag }: { name: string; message: string; tag: string },
  ): Promise<QueryAnswer<Partial<Journal>>> {
    if (Number.isNaN(startDate.getTime()) || Number.isNaN(endDate.getTime())) {
      this.crashlytics.log(`Invalid dates provided to ${name}`, { startDate, endDate });
      return { isSuccessful: false };
    }
    return this.fetch(`/api/v1/journal/${dateRangePath(startDate, endDate)}`, { message, tag });
  }
}

export class GetJournalDetailsQueryExecutor
  extends JournalQueryExecutor
  implements IAsyncQueryExecutor<GetJournalDetailsQuery>
{
  readonly identifier = 'GetJournalDetails';
  private readonly localization = resolveService('ILocalizationService');

  async executeAsync(query: GetJournalDetailsQuery): Promise<QueryAnswer<JournalMonthSection[] | null>> {
    const answer = await this.fetchJournal(query, {
      name: 'GetJournalDetailsQuery',
      message: 'GetHabitDetailsQuery failed',
      tag: ErrorNames.GetHabitDetailsQuery,
    });
    if (!answer.isSuccessful) return answer;
    const months = journalMonths(answer.data, this.localization);
    if (months.length > 0) return { isSuccessful: true, data: months };
    if (!query.checkForCommittedHabits) return { isSuccessful: true, data: null };
    const user = await resolveService('IQueryProcessor').processAsync(new GetUserDetailQuery());
    if (!user.isSuccessful) return failedAnswer(user);
    return { isSuccessful: true, data: user.data?.committedHabitCount === 0 ? months : null };
  }
}

export class GetReflectionDataQueryExecutor
  extends JournalQueryExecutor
  implements IAsyncQueryExecutor<GetReflectionDataQuery>
{
  readonly identifier = 'GetReflectionData';

  async executeAsync(query: GetReflectionDataQuery): Promise<QueryAnswer<LogEntry[]>> {
    const name = 'GetReflectionDataQuery';
    const answer = await this.fetchJournal(query, {
      name,
      message: `${name} failed`,
      tag: ErrorNames.GetReflectionDataQuery,
    });
    return answer.isSuccessful ? { isSuccessful: true, data: answer.data.logs ?? [] } : answer;
  }
}

export const journalQueryExecutors = {
  GetJournalDetailsQueryExecutor,
  GetReflectionDataQueryExecutor,
};
