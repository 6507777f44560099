import { dayOf } from '@orlenta/contract';
import { useDateFormatter, useLocalization, useLumetraToaster } from '@orlenta/lumetra';

import { Screens } from '#/constants/AppConstantsIndex';
import { CALENDAR_TAB_KEY } from '#/constants/calendarTabKey';
import { Events } from '#/constants/events';
import { useCommand, useQelNavigation } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';
import type { LoggingType } from '#/services/journal/reflection';
import { entriesOf, saveDraft, setDraftValues } from '#/services/journal/reflectionDraft';
import { useCalendarDayStore, useDateSelectionFromWeeklyCalendarStore, useLoggingStore } from '#/stores';

/** Binds a screen to one entry of the reflection that is being written. */
export function useLoggingScreenData(type?: LoggingType) {
  const navigation = useQelNavigation();
  const { localize } = useLocalization();
  const { formatDate } = useDateFormatter();
  const { showSuccessMessage } = useLumetraToaster();
  const { send, isBusy } = useCommand();
  const draft = useLoggingStore(({ drafts }) => drafts[0]);
  const screenData = draft && entriesOf(draft).find((log) => log.type === type);
  const selectedDate = useDateSelectionFromWeeklyCalendarStore((state) => state.selectedDate);
  const date = draft?.date ?? selectedDate;
  const isToday = useCalendarDayStore(({ today }) => today === dayOf(date));
  const dateText = formatDate(date, 'dateFormat8');

  // Closing and changing the tab at once would leave the steps in a browser's history, for Back to reopen.
  const openJournal = () => {
    navigation.navigate(Screens.INTERNAL_TAB);
    setTimeout(() =>
      navigation.navigate(Screens.CALENDAR, { tab: CALENDAR_TAB_KEY.JOURNAL, selectedDate: date }),
    );
  };

  const insertLogData = async () => {
    // The wizard slides away after a save, and a second press would save again.
    if (!navigation.isFocused()) return;
    const wizard = navigation.getParent();
    await send(async () => {
      const command = await saveDraft();
      if (command.result) {
        logEvent(Events.REFLECTION_SAVED);
        showSuccessMessage(localize('addDailyReflection_success_toaster_text'));
        // Also after going back a step during the request.
        if (wizard?.isFocused()) openJournal();
        else navigation.closeFlow();
      }
      return command;
    });
  };

  return {
    screenData,
    /** The texts of `screenData`. */
    values: screenData?.data.map(({ data }) => data),
    /** The reflection's own day. */
    dateText,
    getHeaderDateTitleText: () =>
      isToday
        ? localize('todayReflectionSheet_topBar_text')
        : localize('dailyReflectionSummarySheet_date_text', [dateText]),
    setLogData: (values: readonly string[], shown?: readonly string[]) =>
      type && setDraftValues(type, values, shown),
    insertLogData,
    isSaving: isBusy,
  };
}
