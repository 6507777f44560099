import { partsOf, startOfDay } from '@orlenta/contract';
import { getFirstDayOfWeek, scaleWidth, useLocalization } from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import type { CalendarMonth } from '#/stores';

import { monthGrid } from '../CalendarPicker/monthGrid';
import { MonthHeader } from './MonthHeader';
import { WeekdaysTextContainer } from './WeekdaysTextContainer';

export interface ScrollableCalendarMonthProps extends Pick<ViewProps, 'onLayout'> {
  date: CalendarMonth;
  height: number;
  /** Draws a day of the month, given its local midnight. */
  renderItem: (cell: { date: Date }) => ReactNode;
}

export function ScrollableCalendarMonth({
  date,
  height,
  renderItem,
  onLayout,
}: ScrollableCalendarMonthProps) {
  const { languageTag } = useLocalization();
  return (
    <View style={{ height }} onLayout={onLayout}>
      <MonthHeader {...date} />
      <WeekdaysTextContainer />
      <View style={styles.weeks}>
        {monthGrid(date, getFirstDayOfWeek(languageTag)).map((week) => (
          <View key={week[0]} style={styles.week}>
            {week.map((day) => (
              <View key={day} style={styles.day}>
                {partsOf(day).month === date.month && renderItem({ date: startOfDay(day) })}
              </View>
            ))}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  weeks: { flex: 1, justifyContent: 'center', paddingHorizontal: scaleWidth(16) },
  week: { flexDirection: 'row' },
  day: { flex: 1 },
});
