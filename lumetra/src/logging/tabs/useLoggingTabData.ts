/*
 * Reads one log type from the sheet store and offers two ways to write it: staging it in the
 * store, or sending an insert at once. A successful insert is announced and then followed by a
 * sync for the route's tabs.
 */
import { LumetraPubSub } from '../../bus';
import { useLumetraToaster } from '../../toaster';
import { InsertLogCommand, SyncLoggingStoreCommand } from '../data/commands';
import { deleteLog } from '../data/dayLogs';
import { saveInstant } from '../data/days';
import { LumetraLoggingId } from '../data/LumetraLoggingId';
import { LoggingTabActionPubSubData, LoggingTabStateChangePubSubData } from '../data/messages';
import { sendCommand } from '../data/sendCommand';
import { stageRecord, toRecord, useLoggingSheetStore } from '../data/useLoggingSheetStore';
import { tabIdsOf, useLoggingRoute } from '../screens/routes';

/** The day's log of one type. Failures are shown to the user. */
export function useLoggingTabData(type: LumetraLoggingId, date: Date) {
  const { showErrorMessage } = useLumetraToaster();
  const { params } = useLoggingRoute();
  const tabData = useLoggingSheetStore(({ data }) => data?.find((record) => record.type === type));
  // A record with an empty list counts as no log.
  const exists = !!tabData?.data.length;

  /** Stages the values; the sheet saves them when it closes. */
  function setLogData(values: readonly string[]) {
    stageRecord(toRecord(type, date, values));
    LumetraPubSub.publish(new LoggingTabStateChangePubSubData({ tabId: type }));
  }

  /** Saves the values at once and loads the day again. */
  async function insertData(data: string[]) {
    const logDate = type === LumetraLoggingId.Weight ? saveInstant(date) : date;
    if (!(await sendCommand(new InsertLogCommand({ data, date: logDate, type }), showErrorMessage)))
      return false;
    // `exists` comes from the render that created this function, so it describes the day before
    // the insert.
    const action = exists ? 'update' : 'insert';
    LumetraPubSub.publish(new LoggingTabActionPubSubData({ date, action, tabId: type, data }));
    // The result is ignored: the insert has already succeeded, so a failed reload shows no
    // message.
    await sendCommand(new SyncLoggingStoreCommand(date, tabIdsOf(params)), () => {});
    return true;
  }

  return {
    tabData,
    exists,
    setLogData,
    insertData,
    deleteData: () => deleteLog(type, date, showErrorMessage),
  };
}
