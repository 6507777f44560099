import { scaleWidth } from '@orlenta/lumetra';
import { useIsFocused } from '@react-navigation/native';
import { type Ref, useEffect, useEffectEvent } from 'react';

import { ScrollableCalendar } from '#/components/AppComponentsIndex';
import {
  HabitCalendarItem,
  keyExtractorForDate,
  type ScrollableCalendarRef,
} from '#/components/ScrollableCalendar';
import { useFailureMessage } from '#/hooks';
import { useService } from '#/services/serviceLocator';
import { type HabitCalendarDayInfo, INITIAL_NUMBER_OF_NEXT_MONTHS, useHabitCalendarStore } from '#/stores';

const MONTH_HEIGHT = scaleWidth(400);

interface MonthsTabProps {
  calendarRef: Ref<ScrollableCalendarRef>;
  onDayPress: (day: HabitCalendarDayInfo) => void;
}

/** The month list, filled from the habit calendar store. */
export function MonthsTab({ calendarRef, onDayPress }: MonthsTabProps) {
  const manager = useService('IHabitCalendarDataManager');
  const months = useHabitCalendarStore((state) => state.scrollableCalendarData);
  const isFetching = useHabitCalendarStore((state) => state.isFetching);
  const loadError = useHabitCalendarStore((state) => state.loadError);
  const isFocused = useIsFocused();
  const showFailure = useFailureMessage();
  const showLoadError = useEffectEvent(() => showFailure(loadError, 'load'));
  const isIncomplete = isFocused && loadError !== undefined;
  // Without the message, days that have not loaded look like days on which nothing was done.
  useEffect(() => {
    if (isIncomplete) showLoadError();
  }, [isIncomplete]);
  return (
    <ScrollableCalendar
      ref={calendarRef}
      data={months}
      initialScrollIndex={INITIAL_NUMBER_OF_NEXT_MONTHS}
      monthHeight={MONTH_HEIGHT}
      isFetching={isFetching}
      onReachedTop={() => void manager.loadMorePreviousMonth()}
      renderItem={({ date }) => <Day date={date} onDayPress={onDayPress} />}
    />
  );
}

const dayInfoOf = (date: Date): HabitCalendarDayInfo =>
  useHabitCalendarStore.getState().habitData[keyExtractorForDate(date)] ?? {
    date,
    isCompleted: false,
    totalCount: 0,
    doneCount: 0,
  };

/** Each day reads the store itself, so that a tick or an older month does not render the other days again. */
function Day({ date, onDayPress }: { date: Date } & Pick<MonthsTabProps, 'onDayPress'>) {
  const key = keyExtractorForDate(date);
  const isCompleted = useHabitCalendarStore((state) => state.habitData[key]?.isCompleted ?? false);
  return (
    <HabitCalendarItem date={date} isCompletedDay={isCompleted} onPress={() => onDayPress(dayInfoOf(date))} />
  );
}
