import dayjs from 'dayjs';

import { LumetraPubSub } from '../../bus';
import { watchSignedInUser } from '../../services/identity/watchSignedInUser';
import {
  DeleteLogCommand,
  DeletePeriodHistoryCommand,
  InsertMultipleLogCommand,
  SyncLoggingStoreCommand,
} from './commands';
import { saveInstant } from './days';
import { LumetraLoggingId } from './LumetraLoggingId';
import {
  LoggingTabDataDeletePubSubData,
  LoggingTabDataUpdatePubSubData,
  LoggingTabStateChangePubSubData,
} from './messages';
import type { LogRecord } from './records';
import { sendCommand, type ShowError } from './sendCommand';
import {
  hasStagedLogs,
  loggingSheetResets,
  removeRecords,
  resetLoggingSheetStore,
  stageRecord,
  textsOf,
  useLoggingSheetStore,
} from './useLoggingSheetStore';

let pendingDelete: Promise<unknown> | undefined;

interface UnsavedLogs {
  day: Date;
  records: LogRecord[];
  isSameUser: () => boolean;
}

/** Staged logs whose save has failed. They are staged again when their day is opened. */
let unsavedLogs: UnsavedLogs[] = [];

function takeUnsavedLogs(date: Date): LogRecord[] {
  const isOfDay = ({ day }: UnsavedLogs) => dayjs(day).isSame(date, 'day');
  const taken = unsavedLogs.filter(isOfDay);
  unsavedLogs = unsavedLogs.filter((logs) => !isOfDay(logs));
  return taken.flatMap(({ records, isSameUser }) => (isSameUser() ? records : []));
}

/** Fills the store with the day. Logs that were staged for it before the host hid the sheet are kept instead. */
export async function loadDay(date: Date, types: readonly LumetraLoggingId[], showError: ShowError) {
  if (hasStagedLogs(date)) return;
  resetLoggingSheetStore();
  const isCurrent = loggingSheetResets.watch();
  await sendCommand(new SyncLoggingStoreCommand(date, types), (message) => {
    if (isCurrent()) showError(message);
  });
  if (isCurrent()) takeUnsavedLogs(date).forEach(stageRecord);
}

/** Removes the day's log of one type, on the server too when it is stored there. */
export function deleteLog(type: LumetraLoggingId, date: Date, showError: ShowError): Promise<boolean> {
  const deleting = runDelete(type, date, showError);
  pendingDelete = deleting;
  return deleting;
}

async function runDelete(type: LumetraLoggingId, date: Date, showError: ShowError) {
  const { data, periodId, tabIdsWithData } = useLoggingSheetStore.getState();
  if (!tabIdsWithData?.includes(type)) {
    removeRecords(type);
    return true;
  }

  const isCurrent = loggingSheetResets.watch();
  const command =
    type === LumetraLoggingId.Menstruation && periodId !== undefined
      ? new DeletePeriodHistoryCommand(periodId)
      : new DeleteLogCommand(date, type);
  if (!(await sendCommand(command, showError))) return false;

  if (isCurrent()) removeRecords(type);
  const deleted = textsOf(data?.find((record) => record.type === type));
  LumetraPubSub.publish(new LoggingTabDataDeletePubSubData({ date, tabId: type, data: deleted }));
  LumetraPubSub.publish(new LoggingTabStateChangePubSubData({ tabId: type }));
  return true;
}

/** Sends every record of the day, provided that a tab has staged one since the load. */
export async function insertMultipleLog(day: Date, showError: ShowError): Promise<void> {
  // The save would otherwise bring back a log that is being deleted.
  await pendingDelete;
  const { data: records, changedTabIds: tabIds } = useLoggingSheetStore.getState();
  if (!tabIds || !records?.length) return;

  // Whatever the outcome, the next opening must load the day: the save may create a period entry.
  useLoggingSheetStore.setState({ changedTabIds: undefined });
  const isSameUser = watchSignedInUser();
  const date = saveInstant(day);
  const data = records.map((record) => ({ type: record.type, data: textsOf(record) ?? [] }));
  if (await sendCommand(new InsertMultipleLogCommand({ data, date }), showError)) {
    LumetraPubSub.publish(new LoggingTabDataUpdatePubSubData({ date, tabIds, data }));
  } else {
    unsavedLogs.push({ day, records: records.filter(({ type }) => tabIds.includes(type)), isSameUser });
  }
}
