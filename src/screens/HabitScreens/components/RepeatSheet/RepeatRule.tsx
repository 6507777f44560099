import { HabitRepeatFrequency, type RepeatingFrequency } from '@orlenta/contract';
import {
  getWeekdays,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useLumetraUnitLocalizer,
  WheelPicker,
} from '@orlenta/lumetra';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { IS_RTL } from '#/constants/AppConstantsIndex';

import { SheetSeparator } from '../DetailSheet/SheetSeparator';
import { DayToggle } from './DayToggle';
import { UNITS } from './getRepeatText';
import { MonthDaysGrid } from './MonthDaysGrid';
import { MAX_INTERVAL, type RepeatChoice, withMonthDay, withWeekday } from './repeatChoice';

interface DayPickerProps {
  choice: RepeatChoice;
  onChange: (choice: RepeatChoice) => void;
}

function WeekdayPicker({ choice, onChange }: DayPickerProps) {
  const { languageTag } = useLocalization();
  return (
    <View style={styles.weekdays}>
      {getWeekdays(languageTag).map(({ day, name, shortName }) => (
        <DayToggle
          key={day}
          label={shortName.toLocaleUpperCase(languageTag)}
          name={name}
          isSelected={choice.weekdays.includes(day)}
          onPress={() => onChange(withWeekday(choice, day))}
          style={styles.weekday}
        />
      ))}
    </View>
  );
}

const MonthDayPicker = ({ choice, onChange }: DayPickerProps) => (
  <MonthDaysGrid
    selectedDays={choice.monthDays}
    onSelectDay={(day, month) => onChange(withMonthDay(choice, day, month))}
  />
);

const DAY_PICKERS: Record<RepeatingFrequency, ComponentType<DayPickerProps> | null> = {
  [HabitRepeatFrequency.Daily]: null,
  [HabitRepeatFrequency.Weekly]: WeekdayPicker,
  [HabitRepeatFrequency.Monthly]: MonthDayPicker,
};

const WHEEL_IDS: Record<RepeatingFrequency, string> = {
  [HabitRepeatFrequency.Daily]: 'daily-repeat-interval-picker',
  [HabitRepeatFrequency.Weekly]: 'weekly-repeat-interval-picker',
  [HabitRepeatFrequency.Monthly]: 'monthly-repeat-interval-picker',
};

/** Lower in a low window, such as Safari's on an iPhone. Otherwise nothing of the end date's row below would be in sight. */
const ROW_HEIGHT = Math.max(scaleWidth(32), scaleHeight(40));

/** Every how many days, weeks or months, and on which days of them. */
export function RepeatRule({ choice, tab, onChange }: DayPickerProps & { tab: RepeatingFrequency }) {
  const { localize, localizeNum } = useLocalization();
  const { localizeUnit } = useLumetraUnitLocalizer();
  const interval = choice.intervals[tab];
  const unit = localizeUnit({ unit: UNITS[tab], value: interval });
  const DayPicker = DAY_PICKERS[tab];
  return (
    <View>
      <View style={styles.interval}>
        {/* Hidden in right-to-left languages, where the word order would be wrong. */}
        <View style={styles.word}>
          {!IS_RTL && (
            <LumetraText variant="body1Medium" alignSelf="center">
              {localize('editRepeatSheet_frequencyPicker_every_text')}
            </LumetraText>
          )}
        </View>
        <WheelPicker
          key={tab}
          id={WHEEL_IDS[tab]}
          accessibilityLabel={unit}
          data={Array.from({ length: MAX_INTERVAL[tab] }, (_, index) => ({
            value: index + 1,
            label: localizeNum(index + 1),
          }))}
          value={interval}
          onValueChange={(value) => onChange({ ...choice, intervals: { ...choice.intervals, [tab]: value } })}
          rowsInSight={3}
          rowHeight={ROW_HEIGHT}
        />
        <View style={styles.word}>
          {!IS_RTL && (
            <LumetraText variant="body1Medium" alignSelf="center">
              {unit}
            </LumetraText>
          )}
        </View>
      </View>
      {DayPicker && (
        <>
          <SheetSeparator text={localize('editRepeatSheet_frequencyPicker_ON_text')} />
          <DayPicker choice={choice} onChange={onChange} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  interval: { flexDirection: 'row', alignItems: 'center' },
  word: { flex: 1 },
  weekdays: { flexDirection: 'row', gap: scaleWidth(4) },
  weekday: { flex: 1 },
});
