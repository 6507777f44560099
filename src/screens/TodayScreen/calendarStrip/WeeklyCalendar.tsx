import { type CalendarDay, dayOf, startOfDay } from '@orlenta/contract';
import {
  arrowKeys,
  type LumetraMargin,
  LumetraStyleFormatter,
  scaleHeight,
  useDayjs,
} from '@orlenta/lumetra';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { TODAY_WEEKLY_CALENDAR_SKELETON } from '#/assets/animations/todayAnimations';
import { FittedAnimation } from '#/components/FittedAnimation';
import { RetryLink } from '#/components/QueryStates';
import { useQuery } from '#/hooks';
import { HABIT_CHANGE_TOPICS } from '#/messages';
import { GetHabitSummariesQuery } from '#/services/habits/queries/habitQueries';
import { daySpan } from '#/services/habits/records/daySpan';
import { selectDay } from '#/services/habits/selectDay';
import { useCalendarDayStore, useDateSelectionFromWeeklyCalendarStore, WEEK_STRIP_DAYS } from '#/stores';

import { WeeklyCalendarItem } from './WeeklyCalendarItem';

const GAP_BELOW = scaleHeight(24);

interface WeeklyCalendarProps extends Pick<ViewProps, 'onLayout'> {
  margin?: LumetraMargin;
  /** Passed to every cell. */
  isLoading?: boolean;
}

/** The seven days around today. Pressing one selects it for the whole screen. */
export function WeeklyCalendar({ margin, isLoading, onLayout }: WeeklyCalendarProps) {
  const dayjs = useDayjs();
  const today = useCalendarDayStore((state) => state.today);
  const selectedDay = useDateSelectionFromWeeklyCalendarStore(({ selectedDate }) => dayOf(selectedDate));
  const days = WEEK_STRIP_DAYS.map((distance) => today + distance);
  const query = useQuery(new GetHabitSummariesQuery(...daySpan(days[0]!, days.at(-1)!)), {
    topics: HABIT_CHANGE_TOPICS,
    keepPreviousData: true,
    keepOutdatedData: true,
  });
  const margins = LumetraStyleFormatter.formatMargin(margin);

  if (query.status === 'loading') {
    return (
      <View onLayout={onLayout} style={margins}>
        <FittedAnimation loop animation={TODAY_WEEKLY_CALENDAR_SKELETON} />
      </View>
    );
  }

  const isCompleted = (day: CalendarDay) =>
    query.status === 'loaded' &&
    query.data.some(
      ({ date, doneCount, totalCount }) => doneCount > 0 && doneCount === totalCount && dayOf(date) === day,
    );
  return (
    <View onLayout={onLayout} style={[margins, query.hasFailed && styles.withRetry]}>
      {/* The days can be picked without their marks. */}
      <View
        {...arrowKeys()}
        role="radiogroup"
        aria-label={dayjs(startOfDay(selectedDay)).format('MMMM YYYY')}
        style={styles.strip}
      >
        {days.map((day) => (
          <WeeklyCalendarItem
            key={day}
            date={startOfDay(day)}
            isToday={day === today}
            isLoading={isLoading}
            isDayCompleted={isCompleted(day)}
            isSelectedDay={day === selectedDay}
            onPress={() => selectDay(day)}
          />
        ))}
      </View>
      {query.hasFailed && (
        <View style={styles.retry}>
          <RetryLink onRetry={query.retry} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', justifyContent: 'center' },
  // The button lies in the gap below, so that nothing moves when it comes and goes.
  withRetry: { paddingBottom: GAP_BELOW, marginBottom: -GAP_BELOW },
  // Cuts off the touch area, which would cover the days and the banner.
  retry: {
    position: 'absolute',
    bottom: 0,
    height: GAP_BELOW,
    alignSelf: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
});
