import type { TabEntry } from '#/components/TabSelection';
import { CALENDAR_TAB_KEY } from '#/constants/calendarTabKey';
import { textParam } from '#/navigation/linkParams';

export const calendarTabData: readonly TabEntry<CALENDAR_TAB_KEY>[] = [
  { key: CALENDAR_TAB_KEY.CALENDAR, label: 'calendarScreen_toggle_calendar_text' },
  { key: CALENDAR_TAB_KEY.JOURNAL, label: 'journalScreen_toggle_journal_text' },
];

/** The tab that a route parameter asks for. From a link, its number comes as a text. */
export const tabParam = (value: unknown): CALENDAR_TAB_KEY | undefined =>
  calendarTabData.find(({ key }) => key === value || String(key) === textParam(value))?.key;
