import { calendarDay, partsOf, startOfDay } from '@orlenta/contract';
import { getFirstDayOfWeek, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { Easing, FadeIn } from 'react-native-reanimated';

import type { CalendarMonth } from '#/stores';

import { monthGrid } from './monthGrid';

export interface CalendarCell {
  /** The day's local midnight. */
  date: Date;
  isNextMonthsDate: boolean;
  isPrevMonthsDate: boolean;
}

export interface CalendarDaysProps {
  date: CalendarMonth;
  renderItem: (cell: CalendarCell) => ReactNode;
  /** Without them the cells of the neighbouring months stay empty. */
  isNextMonthDaysVisible?: boolean;
  isPrevMonthDaysVisible?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The weeks of one month. */
export function CalendarDays({
  date: month,
  renderItem,
  isNextMonthDaysVisible = false,
  isPrevMonthDaysVisible = false,
  style,
}: CalendarDaysProps) {
  const { languageTag } = useLocalization();
  const [weeks] = useState(() => monthGrid(month, getFirstDayOfWeek(languageTag)));
  const first = calendarDay(month.year, month.month, 1);

  return (
    <Animated.View entering={FadeIn.duration(400).easing(Easing.ease)} style={[styles.month, style]}>
      {weeks.map((week) => (
        <View key={week[0]} style={styles.week}>
          {week.map((day) => {
            const isPrevMonthsDate = day < first;
            const isNextMonthsDate = !isPrevMonthsDate && partsOf(day).month !== month.month;
            const isVisible =
              (!isPrevMonthsDate || isPrevMonthDaysVisible) && (!isNextMonthsDate || isNextMonthDaysVisible);
            return (
              <View key={day} style={styles.day}>
                {isVisible && renderItem({ date: startOfDay(day), isNextMonthsDate, isPrevMonthsDate })}
              </View>
            );
          })}
        </View>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  month: { gap: scaleWidth(4) },
  week: { flexDirection: 'row' },
  day: { flex: 1, alignItems: 'center' },
});
