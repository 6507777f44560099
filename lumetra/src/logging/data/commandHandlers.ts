import dayjs from 'dayjs';

import { resolveService } from '../../container';
import { type Command, type IAsyncCommandHandler, reportOutcome } from '../../services/commandBus';
import {
  type DeleteLogCommand,
  type DeletePeriodHistoryCommand,
  type InsertLogCommand,
  type InsertMultipleLogCommand,
  InsertOrUpdatePeriodHistoryCommand,
  type SyncLoggingStoreCommand,
} from './commands';
import { dayPath, dayWindow, startOfDay } from './days';
import { LumetraLoggingId } from './LumetraLoggingId';
import { GetLogQuery, GetPeriodHistoryByDateQuery } from './queries';
import type { LogUploadEntry } from './records';
import { loggingSheetResets, useLoggingSheetStore } from './useLoggingSheetStore';
import { inKilograms } from './weights';

type Outcome = Pick<Command, 'result' | 'errorMessage'>;

export class InsertOrUpdatePeriodHistoryCommandHandler implements IAsyncCommandHandler<InsertOrUpdatePeriodHistoryCommand> {
  readonly identifier = 'InsertOrUpdatePeriodHistory';
  private readonly periodApi = resolveService('IPeriodApiService');
  private readonly crashlytics = resolveService('ICrashlyticsService');

  async handleAsync(command: InsertOrUpdatePeriodHistoryCommand): Promise<void> {
    const { id, periodDate, periodType } = command.model;
    const response = await this.periodApi.post('/api/v2/period', {
      periodHistories: [{ id, periodDate: periodDate.toISOString(), periodType }],
    });
    reportOutcome(command, response);
    if (response.isSuccessful) return;
    this.crashlytics.log('InsertOrUpdatePeriodHistoryCommand Response', response);
    const tag = 'InsertOrUpdatePeriodHistoryCommandHandler.handleAsync';
    this.crashlytics.recordError(new Error('Cannot insert or update period history'), tag);
  }
}

export class DeletePeriodHistoryCommandHandler implements IAsyncCommandHandler<DeletePeriodHistoryCommand> {
  readonly identifier = 'DeletePeriodHistory';
  private readonly periodApi = resolveService('IPeriodApiService');

  async handleAsync(command: DeletePeriodHistoryCommand): Promise<void> {
    reportOutcome(command, await this.periodApi.delete('/api/v2/period', { ids: [command.periodId] }));
  }
}

export class InsertLogCommandHandler implements IAsyncCommandHandler<InsertLogCommand> {
  readonly identifier = 'InsertLogCommand';
  private readonly periodApi = resolveService('IPeriodApiService');

  async handleAsync(command: InsertLogCommand): Promise<void> {
    const { type, data, date } = command.model;
    command.result = false;
    if (data.length === 0) return;
    const response = await this.periodApi.post('/api/v2/log', {
      type,
      data,
      date: date.toISOString(),
      startDate: startOfDay(date).toISOString(),
      // Unlike the other routes, this one takes the day's last millisecond.
      endDate: dayjs(date).endOf('day').toISOString(),
    });
    reportOutcome(command, response);
  }
}

export class DeleteLogCommandHandler implements IAsyncCommandHandler<DeleteLogCommand> {
  readonly identifier = 'DeleteLogCommand';
  private readonly periodApi = resolveService('IPeriodApiService');

  async handleAsync(command: DeleteLogCommand): Promise<void> {
    reportOutcome(
      command,
      await this.periodApi.delete(`/api/v2/log/${dayPath(command.date)}/${command.type}`),
    );
  }
}

export class SyncLoggingStoreCommandHandler implements IAsyncCommandHandler<SyncLoggingStoreCommand> {
  readonly identifier = 'SyncLoggingStoreCommand';
  private readonly queryProcessor = resolveService('IQueryProcessor');

  async handleAsync(command: SyncLoggingStoreCommand): Promise<void> {
    const isCurrent = loggingSheetResets.watch();
    const { data, periodId, errorMessage } = await this.queryProcessor.processAsync(
      new GetLogQuery(command.date, command.types),
    );
    command.result = data !== undefined;
    command.errorMessage = errorMessage;
    if (!isCurrent()) return;
    useLoggingSheetStore.setState({
      data: (data ?? []).map((record) =>
        record.type === LumetraLoggingId.Weight ? { ...record, data: record.data.map(inKilograms) } : record,
      ),
      periodId,
      tabIdsWithData: data?.map(({ type }) => type),
      changedTabIds: undefined,
    });
  }
}

export class InsertMultipleLogCommandHandler implements IAsyncCommandHandler<InsertMultipleLogCommand> {
  readonly identifier = 'InsertMultipleLogCommand';
  private readonly periodApi = resolveService('IPeriodApiService');
  private readonly commandBus = resolveService('ICommandBus');
  private readonly queryProcessor = resolveService('IQueryProcessor');

  async handleAsync(command: InsertMultipleLogCommand): Promise<void> {
    const { data, date } = command.model;
    const period = data.find(({ type }) => type === LumetraLoggingId.Menstruation);
    const logs = data.filter(({ type }) => type !== LumetraLoggingId.Menstruation);

    const outcomes = await Promise.all([
      logs.length > 0 ? this.saveLogs(logs, date) : undefined,
      period && this.savePeriod(Number(period.data[0]), date),
    ]);
    const failure = outcomes.find((outcome) => outcome && !outcome.result);
    command.result = data.length > 0 && !failure;
    command.errorMessage = failure?.errorMessage;
  }

  private async saveLogs(logData: LogUploadEntry[], date: Date): Promise<Outcome> {
    const body = { logData, date: date.toISOString(), ...dayWindow(date) };
    const { isSuccessful, error } = await this.periodApi.post('/api/v2/log/multiple', body);
    return { result: isSuccessful, errorMessage: error?.errorMessage ?? undefined };
  }

  private async savePeriod(periodType: number, date: Date): Promise<Outcome> {
    const { periodId, tabIdsWithData } = useLoggingSheetStore.getState();
    let id = periodId;
    // A day that did not load may have an entry already, and a save without its id would add a second one.
    if (id === undefined && !tabIdsWithData) {
      const stored = await this.queryProcessor.processAsync(new GetPeriodHistoryByDateQuery(date));
      if (stored && 'isSuccessful' in stored) return { result: false, errorMessage: stored.errorMessage };
      id = stored?.id;
    }
    const command = new InsertOrUpdatePeriodHistoryCommand({ id, periodDate: startOfDay(date), periodType });
    await this.commandBus.sendAsync(command);
    return command;
  }
}
