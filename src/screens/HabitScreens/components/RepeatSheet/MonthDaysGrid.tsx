import { scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { DayToggle } from './DayToggle';

const DAYS_PER_WEEK = 7;

interface MonthDaysGridProps {
  selectedDays: readonly number[];
  /** `month` is the current one, 0 to 11. */
  onSelectDay: (day: number, month: number) => void;
}

/** The days of the current month in rows of seven, the first one at the start whatever weekday it is. */
export function MonthDaysGrid({ selectedDays, onSelectDay }: MonthDaysGridProps) {
  const { localizeNum } = useLocalization();
  const now = new Date();
  const daysInMonth = new Date(now.getFullYear(), now.getMonth() + 1, 0).getDate();
  const rows = Array.from({ length: Math.ceil(daysInMonth / DAYS_PER_WEEK) }, (_, row) =>
    Array.from({ length: DAYS_PER_WEEK }, (_, column) => row * DAYS_PER_WEEK + column + 1),
  );
  return (
    <View style={styles.grid}>
      {rows.map((days) => (
        <View key={days[0]} style={styles.row}>
          {days.map((day) =>
            day > daysInMonth ? (
              <View key={day} style={styles.empty} />
            ) : (
              <DayToggle
                key={day}
                label={localizeNum(day)}
                isSelected={selectedDays.includes(day)}
                onPress={() => onSelectDay(day, now.getMonth())}
              />
            ),
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { gap: scaleHeight(8) },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  empty: { width: scaleWidth(30) },
});
