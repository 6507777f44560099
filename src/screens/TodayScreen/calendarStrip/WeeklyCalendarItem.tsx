import { dayOf, weekdayOf } from '@orlenta/contract';
import {
  getWeekdays,
  LumetraText,
  LumetraTouchable,
  scaleWidth,
  useDayjs,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

import { useTypedLumetraTheme } from '#/hooks';
import { useCalendarDayStore } from '#/stores';

interface WeeklyCalendarItemProps {
  date: Date;
  isToday: boolean;
  /** A change remounts the cell. */
  isLoading?: boolean;
  /** All habits of the day are done. */
  isDayCompleted: boolean;
  isSelectedDay: boolean;
  onPress: () => void;
}

export function WeeklyCalendarItem({
  date,
  isToday,
  isLoading = false,
  isDayCompleted,
  isSelectedDay,
  onPress,
}: WeeklyCalendarItemProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { languageTag, localize, localizeNum } = useLocalization();
  const dayjs = useDayjs();
  const isFuture = useCalendarDayStore(({ today }) => dayOf(date) > today);
  const colorOf = themeValueProvider.getColor;
  const isMarked = isDayCompleted && !isFuture;
  const name = [
    localizeNum(dayjs(date).format('dddd, D')),
    isToday && localize('todayScreen_title_text'),
    isMarked && localize('habitStreakSheet_bottomsheet_completed_text'),
  ]
    .filter(Boolean)
    .join(', ');
  return (
    <LumetraTouchable
      key={String(isLoading)}
      opacity={1}
      onPress={onPress}
      role="radio"
      aria-checked={isSelectedDay}
      accessibilityLabel={name}
      style={[
        styles.day,
        isSelectedDay && {
          backgroundColor: colorOf('globalUiOpacityWhite'),
          borderColor: colorOf('globalUiCoolGray100'),
        },
      ]}
    >
      <LumetraText variant="captionMiniBold" color={colorOf('globalUiCoolGray400')} alignSelf="center">
        {getWeekdays(languageTag)[weekdayOf(dayOf(date))]!.shortName.toLocaleUpperCase(languageTag)}
      </LumetraText>
      <View style={styles.circle}>
        <Animated.View
          style={[styles.mark, { backgroundColor: colorOf('habitGreen20') }, isMarked && styles.marked]}
        />
        <LumetraText
          variant="body2SemiBold"
          alignSelf="center"
          color={colorOf(
            isToday ? 'globalUiCoolGray800' : isFuture ? 'globalUiCoolGray300' : 'globalUiCoolGray600',
          )}
        >
          {localizeNum(date.getDate())}
        </LumetraText>
        {isToday && <View style={[styles.today, { backgroundColor: colorOf('globalUiCoolGray800') }]} />}
      </View>
    </LumetraTouchable>
  );
}

const CIRCLE = scaleWidth(32);

const styles = css.create({
  day: {
    paddingTop: scaleWidth(6),
    paddingHorizontal: scaleWidth(8),
    borderRadius: scaleWidth(16),
    borderWidth: 1,
    borderColor: 'transparent',
    // The list, which begins right above the strip, would cut off a focus ring that lies further out.
    outlineOffset: -2,
  },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    marginVertical: scaleWidth(8),
    alignItems: 'center',
    justifyContent: 'center',
  },
  mark: {
    ...StyleSheet.absoluteFill,
    borderRadius: CIRCLE / 2,
    opacity: 0,
    transitionProperty: 'opacity',
    transitionDuration: 300,
  },
  marked: { opacity: 1 },
  today: {
    position: 'absolute',
    bottom: scaleWidth(6),
    width: scaleWidth(16),
    height: 2,
    borderRadius: scaleWidth(8),
  },
});
