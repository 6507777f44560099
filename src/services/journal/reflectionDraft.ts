import { type CalendarDay, dayOf, type LogEntry } from '@orlenta/contract';

import { INITIAL_LOGGING_STATE, useDateSelectionFromWeeklyCalendarStore, useLoggingStore } from '#/stores';

import { daySpan } from '../habits/records/daySpan';
import { resolveService } from '../serviceLocator';
import { GetReflectionDataQuery } from './queries';
import { getLogValues, LoggingType } from './reflection';

const LOAD_CRASH_TAG = 'Failed to get log data for the selected day on useLoggingScreen hook';

type Choice = [type: LoggingType, values: readonly string[]];

/** The load that is under way, with what the user has picked since it began. */
let pendingLoad: { picks: Choice[] } | undefined;

const selectedDate = () => useDateSelectionFromWeeklyCalendarStore.getState().selectedDate;

function withPick(logs: readonly LogEntry[], [type, values]: Choice): LogEntry[] {
  const date = logs[0]?.date ?? selectedDate();
  // Each mood offers other feelings.
  const isAnotherMood = type === LoggingType.Mood && getLogValues(logs, type)?.join() !== values.join();
  const kept = logs.filter(
    (log) => log.type !== type && !(isAnotherMood && log.type === LoggingType.Feeling),
  );
  return [...kept, { type, date, data: values.map((data) => ({ data, dataType: null })) }];
}

/** Replaces the draft's entries of one type. */
export function setDraftValues(...pick: Choice): void {
  pendingLoad?.picks.push(pick);
  useLoggingStore.setState(({ data = [] }) => ({ data: withPick(data, pick) }));
}

export function resetDraft(): void {
  pendingLoad = undefined;
  useLoggingStore.setState(INITIAL_LOGGING_STATE, true);
}

/** After a deletion, an abandoned edit of that day must not bring the reflection back. */
export function discardDraftOf(day: CalendarDay): void {
  const date = useLoggingStore.getState().data?.[0]?.date;
  if (date && dayOf(date) === day) resetDraft();
}

/** Makes a stored reflection the draft, or, without one, the reflection of the day selected in the week strip. */
export async function loadDraft(logData?: readonly (LogEntry | LogEntry[])[]): Promise<void> {
  // From a link the parameter is a text, or a list of texts.
  const logs = Array.isArray(logData) ? logData.flat().filter((log) => Array.isArray(log?.data)) : [];
  if (logs.length > 0) {
    pendingLoad = undefined;
    useLoggingStore.setState({ data: logs });
    return;
  }

  const day = dayOf(selectedDate());
  const draftDate = useLoggingStore.getState().data?.[0]?.date;
  if (draftDate && dayOf(draftDate) !== day) resetDraft();

  const load = (pendingLoad = { picks: [] });
  const stored = await fetchReflection(day);
  if (load !== pendingLoad) return;
  pendingLoad = undefined;
  // A save replaces the whole day, so what is stored and was not picked anew has to stay in the draft.
  if (stored?.length) useLoggingStore.setState({ data: load.picks.reduce(withPick, stored) });
}

async function fetchReflection(day: CalendarDay): Promise<LogEntry[] | undefined> {
  try {
    return (await resolveService('IQueryProcessor').processAsync(new GetReflectionDataQuery(...daySpan(day))))
      .data;
  } catch (error) {
    resolveService('ICrashlyticsService').recordError(error, LOAD_CRASH_TAG);
    return undefined;
  }
}
