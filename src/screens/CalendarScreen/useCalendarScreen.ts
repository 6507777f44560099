import { useRef, useState } from 'react';

import type { ScrollableCalendarRef } from '#/components/ScrollableCalendar';
import { CALENDAR_TAB_KEY } from '#/constants/calendarTabKey';
import { Events } from '#/constants/events';
import { useQelRoute, useTopic } from '#/hooks';
import { TabButtonPressedInTabPubSubData } from '#/messages';
import { dateParam } from '#/navigation/linkParams';
import { logEvent } from '#/services/events/logEvent';
import { resolveService } from '#/services/serviceLocator';

import { tabParam } from './calendarTabs';

interface Selection {
  tab: CALENDAR_TAB_KEY;
  /** The day that the journal opens on; today by default. */
  journalDate?: Date;
  /** Changes with every navigation that asks for a tab, so that the journal remounts. */
  journalKey: number;
}

function selectionOf(
  params: { tab?: unknown; selectedDate?: unknown } | undefined,
  journalKey: number,
): Selection {
  const { initialTab } = resolveService('IRemoteConfigJsonGetter').get('calendar_screen_initial_tab_config');
  return {
    tab: tabParam(params?.tab) ?? CALENDAR_TAB_KEY[initialTab],
    journalDate: dateParam(params?.selectedDate),
    journalKey,
  };
}

export function useCalendarScreen() {
  const { params } = useQelRoute<'CALENDAR'>();
  const calendarRef = useRef<ScrollableCalendarRef>(null);
  const [selection, setSelection] = useState(() => selectionOf(params, 0));

  // Every navigation brings a new object, also when it asks for the same tab as the last one.
  const [knownParams, setKnownParams] = useState(params);
  if (params !== knownParams) {
    setKnownParams(params);
    if (params?.tab !== undefined) setSelection(selectionOf(params, selection.journalKey + 1));
  }

  useTopic(TabButtonPressedInTabPubSubData, () => calendarRef.current?.scrollToInitialIndex());

  const selectTab = (tab: CALENDAR_TAB_KEY) => {
    setSelection({ tab, journalKey: selection.journalKey });
    logEvent(Events.CALENDAR_TAB_CHANGED, { tab });
  };
  return { calendarRef, ...selection, selectTab };
}
