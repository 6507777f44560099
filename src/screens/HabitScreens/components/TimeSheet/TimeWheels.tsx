import { scaleWidth, useDayjs, useLocalization, WheelPicker } from '@orlenta/lumetra';
import { uses24HourClock } from '@orlenta/platform';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IS_RTL } from '#/constants/AppConstantsIndex';

import { hourOf, hoursFrom, isAfternoon, minuteOf, minutesFrom, timeAt } from './timeOfDay';

interface TimeWheelsProps {
  /** Seconds after midnight. */
  value: number;
  /** No earlier time can be chosen. */
  earliest?: number;
  /** Only called when the user turns a wheel. */
  onChange: (seconds: number) => void;
  rowsInSight?: number;
}

const HALVES = [false, true];

/** Picks a time of day in the device's 12- or 24-hour format. */
export function TimeWheels({ value, earliest = 0, onChange, rowsInSight }: TimeWheelsProps) {
  const { localize, localizeNum } = useLocalization();
  const dayjs = useDayjs();
  const [is24HourClock] = useState(uses24HourClock);
  const hour = hourOf(value);
  const minute = minuteOf(value);
  // A value stays listed when the limit moves past it, so that the wheels always show what would be saved.
  const firstListed = Math.min(value, earliest);

  const meridiemLabel = (half: boolean) => dayjs(new Date(2000, 0, 1, half ? 12 : 0)).format('A');
  const twoDigits = (number: number) => localizeNum(String(number).padStart(2, '0'));
  const hours = hoursFrom(firstListed).filter(
    (other) => is24HourClock || isAfternoon(other) === isAfternoon(hour),
  );
  const halves = HALVES.filter((half) => half || !isAfternoon(hourOf(firstListed)));
  const set = (newHour: number, newMinute: number) => onChange(timeAt(newHour, newMinute, earliest));

  return (
    <View style={styles.wheels}>
      <View style={styles.clock}>
        <WheelPicker
          id="hour-picker"
          accessibilityLabel={localize('editGoalSheet_picker_hour_text', ['']).trim()}
          data={hours.map((other) => ({
            value: other,
            label: twoDigits(is24HourClock ? other : other % 12 || 12),
          }))}
          value={hour}
          onValueChange={(newHour) => set(newHour, minute)}
          rowsInSight={rowsInSight}
        />
        <WheelPicker
          id="minute-picker"
          accessibilityLabel={localize('editGoalSheet_picker_minute_text', ['']).trim()}
          data={minutesFrom(firstListed, hour).map((other) => ({ value: other, label: twoDigits(other) }))}
          value={minute}
          onValueChange={(newMinute) => set(hour, newMinute)}
          rowsInSight={rowsInSight}
        />
      </View>
      {!is24HourClock && (
        <WheelPicker
          id="half-of-day-picker"
          accessibilityLabel={HALVES.map(meridiemLabel).join(' / ')}
          data={halves.map((half) => ({ value: Number(half), label: meridiemLabel(half) }))}
          value={Number(isAfternoon(hour))}
          onValueChange={(half) => set((hour % 12) + 12 * half, minute)}
          rowsInSight={rowsInSight}
        />
      )}
    </View>
  );
}

const GAP = scaleWidth(8);

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', gap: GAP },
  // Hours stand to the left of minutes in every language.
  clock: { flex: 2, flexDirection: IS_RTL ? 'row-reverse' : 'row', gap: GAP },
});
