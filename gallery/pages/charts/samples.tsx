/*
 * Supplies the chart pages with named days and with props to spread into a chart. `SERIES` ties
 * the charts to the fields of `Day`, and `BARS` adds what bar charts need.
 */
import {
  getWeekdays,
  LumetraGenericChartEmptyState,
  useLocalization,
  useLumetraTheme,
} from '@orlenta/lumetra';
import { View } from 'react-native';

export interface Day {
  name: string;
  minutes: number | null;
}

/** Turns values into days that are named in the language of the page. */
export function useDays() {
  const weekdays = getWeekdays(useLocalization().languageTag);
  // The index wraps after seven, so an eighth value takes the first weekday's name again.
  return (values: (number | null)[]): Day[] =>
    values.map((minutes, index) => ({ name: weekdays[index % 7]!.shortName, minutes }));
}

function BarFill() {
  const backgroundColor = useLumetraTheme().themeValueProvider.getColor('weightChartStrokeColor');
  return <View style={{ flex: 1, backgroundColor }} />;
}

/**
 * `as const` keeps 'name' and 'minutes' as literal types instead of widening them to string.
 */
export const SERIES = {
  x: 'name',
  y: 'minutes',
  renderEmptyState: () => <LumetraGenericChartEmptyState description="Nothing logged yet" />,
} as const;

export const BARS = {
  ...SERIES,
  // Both null and 0 give false, while even 0.1 gives true.
  hasMinBarHeight: (day: Day) => !!day.minutes,
  renderBar: () => <BarFill />,
};
