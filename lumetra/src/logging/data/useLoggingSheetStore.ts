import dayjs from 'dayjs';
import { create } from 'zustand';

import { LatestGuard } from '../../utilities/LatestGuard';
import { LumetraLoggingId } from './LumetraLoggingId';
import type { LogRecord } from './records';

interface LoggingState {
  /** The day's period entry on the server. */
  periodId?: string;
  data?: LogRecord[];
  /** The types that the server holds for the day. Unset until a load has succeeded. */
  tabIdsWithData?: LumetraLoggingId[];
  /** The types staged since the load, once for every time. */
  changedTabIds?: LumetraLoggingId[];
}

export const INITIAL_LOGGING_STATE: LoggingState = {};

/** The logs of the day that the sheet shows. */
export const useLoggingSheetStore = create(() => INITIAL_LOGGING_STATE);

/** A response that was requested before a reset must not be stored after it. */
export const loggingSheetResets = new LatestGuard();

export function resetLoggingSheetStore(): void {
  loggingSheetResets.start();
  useLoggingSheetStore.setState(INITIAL_LOGGING_STATE, true);
}

export const textsOf = (record: LogRecord | undefined) => record?.data.map(({ data }) => data);

export const toRecord = (type: LumetraLoggingId, date: Date, values: readonly string[]): LogRecord => ({
  type,
  date,
  data: values.map((data) => ({ data, dataType: null })),
});

export function stageRecord(staged: LogRecord): void {
  useLoggingSheetStore.setState(({ data = [], changedTabIds = [] }) => ({
    data: [...data.filter(({ type }) => type !== staged.type), staged],
    changedTabIds: [...changedTabIds, staged.type],
  }));
}

export function removeRecords(removed: LumetraLoggingId): void {
  useLoggingSheetStore.setState(({ data, changedTabIds, tabIdsWithData, periodId }) => ({
    data: data?.filter(({ type }) => type !== removed),
    changedTabIds: changedTabIds?.filter((type) => type !== removed),
    tabIdsWithData: tabIdsWithData?.filter((type) => type !== removed),
    periodId: removed === LumetraLoggingId.Menstruation ? undefined : periodId,
  }));
}

export function hasStagedLogs(day: Date): boolean {
  const { data = [], changedTabIds = [] } = useLoggingSheetStore.getState();
  return data.some(({ type, date }) => changedTabIds.includes(type) && dayjs(date).isSame(day, 'day'));
}
