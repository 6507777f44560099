import { dayOf } from '@orlenta/contract';
import { IcCheckBold, LumetraText, scaleWidth, useDateFormatter, useLocalization } from '@orlenta/lumetra';
import { Pressable, StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';
import { useCalendarDayStore } from '#/stores';

import { CalendarDayStyleGetter, showsCheck } from './CalendarDayStyleGetter';

const MARK_SIZE = scaleWidth(30);

interface HabitCalendarItemProps {
  date: Date;
  isCompletedDay: boolean;
  onPress: () => void;
}

/** A day of the month list: its number, or a check if every habit was done. */
export function HabitCalendarItem({ date, isCompletedDay, onPress }: HabitCalendarItemProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize, localizeNum } = useLocalization();
  const { formatDate } = useDateFormatter();
  const today = useCalendarDayStore((state) => state.today);
  const day = dayOf(date);
  const state = { isCompletedDay, isToday: day === today, isFutureDay: day > today };
  const styleGetter = new CalendarDayStyleGetter(themeValueProvider);
  const color = styleGetter.getDayTextColor(state);
  const dateText = formatDate(date, 'dateFormat8');

  return (
    <Pressable
      role="button"
      aria-label={
        showsCheck(state) ? `${dateText}, ${localize('journalScreen_taskList_allDone_text_UC')}` : dateText
      }
      aria-current={state.isToday ? 'date' : undefined}
      onPress={() => onPress()}
      style={styles.cell}
    >
      <View style={[styles.mark, styleGetter.getInnerDayContainerStyle(state)]}>
        {showsCheck(state) ? (
          <IcCheckBold size="medium" color={color} />
        ) : (
          <LumetraText variant="body2SemiBold" color={color} alignSelf="center">
            {localizeNum(date.getDate())}
          </LumetraText>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cell: { height: scaleWidth(48), alignItems: 'center', justifyContent: 'center' },
  mark: {
    width: MARK_SIZE,
    height: MARK_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: MARK_SIZE / 2,
  },
});
