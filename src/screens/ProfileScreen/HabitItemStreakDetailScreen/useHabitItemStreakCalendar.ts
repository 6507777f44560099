import type { HabitStreakDetail } from '@orlenta/contract';
import {
  capitalized,
  getFirstDayOfWeek,
  getLocaleAwareWeekdays,
  useDateFormatter,
  useLocalization,
} from '@orlenta/lumetra';

import type { CalendarMonth } from '#/stores';

import { streakWeeks } from './streakCalendar';

export interface StreakMonth {
  habitDetail: HabitStreakDetail;
  currentMonth: CalendarMonth;
}

export function useHabitItemStreakCalendar({ habitDetail, currentMonth }: StreakMonth) {
  const { languageTag } = useLocalization();
  const dateFormatter = useDateFormatter();
  return {
    localeAwareWeekdays: getLocaleAwareWeekdays(languageTag).map(({ shortName }) =>
      shortName.toLocaleUpperCase(languageTag),
    ),
    weeks: streakWeeks(habitDetail, currentMonth, getFirstDayOfWeek(languageTag)),
    monthName: capitalized(
      dateFormatter.formatDate(new Date(currentMonth.year, currentMonth.month, 1), 'dateFormat10'),
      languageTag,
    ),
  };
}
