import { dayOf, partsOf } from '@orlenta/contract';
import {
  choiceControl,
  LumetraText,
  LumetraTouchable,
  scaleWidth,
  useDayjs,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet } from 'react-native';

import type { CalendarCell } from '#/components/CalendarPicker';
import { useTypedLumetraTheme } from '#/hooks';

interface DayItem extends CalendarCell {
  isToday: boolean;
  /** Before the earliest day that can be chosen. */
  isPrevDate: boolean;
  isSelected: boolean;
}

interface HorizontalCalendarProps {
  item: DayItem;
  onPress?: (item: DayItem) => void;
}

function getCellColors({ isToday, isPrevDate, isSelected, isPrevMonthsDate, isNextMonthsDate }: DayItem) {
  const isOutside = isPrevDate || isPrevMonthsDate || isNextMonthsDate;
  if (isOutside)
    return { box: undefined, number: isSelected ? 'primaryColor' : 'globalUiCoolGray100' } as const;
  if (isSelected) return { box: 'habitGreen100', number: 'white' } as const;
  if (isToday) return { box: 'globalUiCoolGray50', number: 'primaryColor' } as const;
  return { box: undefined, number: 'textColor' } as const;
}

/** A day of the repeat sheet's calendars. */
export function HorizontalCalendar({ item, onPress }: HorizontalCalendarProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localizeNum } = useLocalization();
  const dayjs = useDayjs();
  const { box, number } = getCellColors(item);
  const isDisabled = item.isPrevDate || item.isPrevMonthsDate || item.isNextMonthsDate;
  return (
    <LumetraTouchable
      opacity={0.8}
      disabled={isDisabled}
      accessibilityLabel={localizeNum(dayjs(item.date).format('LL'))}
      {...choiceControl({
        role: 'radio',
        isChosen: item.isSelected,
        isDisabled,
        onPress: () => onPress?.(item),
      })}
      style={[styles.day, box && { backgroundColor: themeValueProvider.getColor(box) }]}
    >
      <LumetraText variant="footnote1SemiBold" alignSelf="center" color={themeValueProvider.getColor(number)}>
        {localizeNum(partsOf(dayOf(item.date)).dayOfMonth)}
      </LumetraText>
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  day: {
    width: scaleWidth(30),
    height: scaleWidth(30),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleWidth(8),
  },
});
