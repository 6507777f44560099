/*
 * Reads a day from the period API, where the flow and the other logs have separate endpoints, and
 * merges both into one list of records. The log executor gets the flow through the query
 * processor, which leads to the other executor here. A failed response is returned as a value with
 * an optional `errorMessage`.
 */
import { resolveService } from '../../container';
import type { IAsyncQueryExecutor } from '../../services/LumetraServicesIndex';
import { dayPath } from './days';
import { LumetraLoggingId } from './LumetraLoggingId';
import { type GetLogQuery, GetPeriodHistoryByDateQuery } from './queries';
import type { LogRecord } from './records';
import { toRecord } from './useLoggingSheetStore';

const { Menstruation } = LumetraLoggingId;

export class GetPeriodHistoryByDateQueryExecutor implements IAsyncQueryExecutor<GetPeriodHistoryByDateQuery> {
  readonly identifier = 'GetPeriodHistoryByDate';
  private readonly periodApi = resolveService('IPeriodApiService');
  private readonly crashlytics = resolveService('ICrashlyticsService');

  async executeAsync({ date }: GetPeriodHistoryByDateQuery) {
    const response = await this.periodApi.get<{ id: string; periodDate: string; periodType: number }[]>(
      `/api/v1/period/${dayPath(date)}`,
    );
    if (!response.isSuccessful) {
      this.crashlytics.log('Response', response);
      const tag = 'GerPeriodHistoryByDateQueryExecutor.executeAsync';
      this.crashlytics.recordError(new Error('Get period by date request failed'), tag);
      return { isSuccessful: false as const, errorMessage: response.error.errorMessage ?? undefined };
    }
    // Only the first entry of the answer counts. An empty list leaves `entry` undefined, which
    // tells the caller that the day has no entry.
    const [entry] = response.data;
    return entry && { id: entry.id, periodDate: new Date(entry.periodDate), periodType: entry.periodType };
  }
}

export class GetLogQueryExecutor implements IAsyncQueryExecutor<GetLogQuery> {
  readonly identifier = 'SyncLoggingStoreCommand';
  private readonly periodApi = resolveService('IPeriodApiService');
  private readonly queryProcessor = resolveService('IQueryProcessor');

  async executeAsync({ date, types }: GetLogQuery) {
    const period = types.includes(Menstruation)
      ? await this.queryProcessor.processAsync(new GetPeriodHistoryByDateQuery(date))
      : undefined;
    // An entry has no `isSuccessful` key, so the key marks a failure. Returning before the log
    // request keeps a failed period read from looking like a day without a flow.
    if (period && 'isSuccessful' in period) return { errorMessage: period.errorMessage };
    const periodRecords = period ? [toRecord(Menstruation, date, [String(period.periodType)])] : [];

    const logTypes = types.filter((type) => type !== Menstruation);
    // With the flow as the only requested type, the path below would end in an empty list of
    // types.
    if (logTypes.length === 0) return { data: periodRecords, periodId: period?.id };

    const response = await this.periodApi.get<(Omit<LogRecord, 'date'> & { date: string })[]>(
      `/api/v1/log/${dayPath(date)}/${logTypes.join(',')}`,
    );
    if (!response.isSuccessful) return { errorMessage: response.error.errorMessage ?? undefined };
    const logs = response.data.map((log) => ({ type: log.type, date: new Date(log.date), data: log.data }));
    return { data: [...logs, ...periodRecords], periodId: period?.id };
  }
}
