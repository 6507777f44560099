import { type ReactNode, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { type LumetraMargin, LumetraStyleFormatter, LumetraText } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight } from '../../../scaling';
import { getFirstDayOfWeek, getLocaleAwareWeekdays } from '../../../utilities/weekdays';
import { LumetraDivider } from '../../divider';
import { CALENDAR_MONTH_CONTAINER_HEIGHT, CALENDAR_SIDE_SPACE, CalendarMonthItem } from './CalendarMonthItem';
import {
  type CalendarDate,
  type CalendarMonthData,
  generateCalendar,
  getCalendarDateIndexConvention,
} from './generateCalendar';

export interface LumetraRegularCalendarChartProps<Day extends { date: CalendarDate }> {
  /** Its month is the oldest one. When that month changes, the list starts again at the bottom. */
  minimumDate: CalendarDate;
  /** Of two records for one local day, the later in the list counts. */
  data: readonly Day[];
  /** A day without a record gets one that has only its date. */
  renderDay: (day: Day | { date: Date }) => ReactNode;
  renderLegend?: () => ReactNode;
  /** Around the months and the legend. */
  margin?: LumetraMargin;
}

const INITIAL_MONTH_COUNT = 2;

function MonthList({
  months,
  renderDay,
}: {
  months: CalendarMonthData[];
  renderDay: (date: Date) => ReactNode;
}) {
  const [count, setCount] = useState(INITIAL_MONTH_COUNT);
  return (
    <FlatList
      inverted
      tabIndex={0}
      data={months.slice(0, count)}
      keyExtractor={({ month }) => getCalendarDateIndexConvention(month)}
      renderItem={({ item }) => <CalendarMonthItem item={item} renderDay={renderDay} />}
      getItemLayout={(_, index) => ({
        index,
        length: CALENDAR_MONTH_CONTAINER_HEIGHT,
        offset: index * CALENDAR_MONTH_CONTAINER_HEIGHT,
      })}
      onEndReached={() => setCount(Math.min(count + 1, months.length))}
      onEndReachedThreshold={0.1}
      initialNumToRender={1}
      maxToRenderPerBatch={1}
      windowSize={3}
      removeClippedSubviews
      showsVerticalScrollIndicator={false}
    />
  );
}

function WeekdayHeader() {
  const color = useLumetraTheme().themeValueProvider.getColor('chartCommonColorLight30');
  const { languageTag } = useLocalization();
  return (
    <View style={styles.weekdays}>
      {getLocaleAwareWeekdays(languageTag).map(({ day, shortName }) => (
        <View key={day} style={styles.fill}>
          <LumetraText variant="footnote2Regular" color={color} alignSelf="center" numberOfLines={1}>
            {shortName}
          </LumetraText>
        </View>
      ))}
    </View>
  );
}

/** A history of month grids that fills its parent. The current month is at the bottom, earlier ones above it. */
export function LumetraRegularCalendarChart<Day extends { date: CalendarDate }>({
  minimumDate,
  data,
  renderDay,
  renderLegend,
  margin,
}: LumetraRegularCalendarChartProps<Day>) {
  const { languageTag } = useLocalization();
  const months = generateCalendar({
    minimumDate,
    maximumDate: new Date(),
    firstDayOfWeek: getFirstDayOfWeek(languageTag),
  });
  const days = new Map(data.map((day) => [getCalendarDateIndexConvention(day.date), day]));

  return (
    <View style={styles.fill}>
      <WeekdayHeader />
      <LumetraDivider />
      <LumetraDivider />
      <View style={[styles.fill, LumetraStyleFormatter.formatMargin(margin)]}>
        <MonthList
          key={months.length}
          months={months}
          renderDay={(date) => renderDay(days.get(getCalendarDateIndexConvention(date)) ?? { date })}
        />
        {renderLegend && (
          <>
            <LumetraDivider />
            <LumetraDivider margin={{ bottom: scaleHeight(8) }} />
            {renderLegend()}
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  weekdays: { flexDirection: 'row', marginHorizontal: CALENDAR_SIDE_SPACE, marginVertical: scaleHeight(8) },
});
