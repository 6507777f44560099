import {
  capitalized,
  IcCircularChevronLeft,
  IcCircularChevronRight,
  type LumetraIcon,
  LumetraPressable,
  LumetraText,
  Pager,
  type PagerRef,
  scaleHeight,
  useDayjs,
  useLocalization,
} from '@orlenta/lumetra';
import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { useTypedLumetraTheme } from '#/hooks';
import type { CalendarMonth } from '#/stores';

import { WeekdaysTextContainer } from '../ScrollableCalendar/WeekdaysTextContainer';
import { CalendarDays, type CalendarDaysProps } from './CalendarDays';

interface CalendarPickerProps extends Omit<CalendarDaysProps, 'date' | 'style'> {
  /** At least one, in the order of the pages. */
  data: readonly CalendarMonth[];
  initialIndex?: number;
  width: number;
  /** Applies to the day grid, without the row of weekday names. */
  height: number;
  paddingHorizontal?: number;
  style?: StyleProp<ViewStyle>;
}

/** A month at a time, with a button to either side. The caller draws the days. */
export function CalendarPicker({
  data,
  initialIndex = 0,
  width,
  height,
  paddingHorizontal = 0,
  style,
  ...days
}: CalendarPickerProps) {
  const { localize, localizeNum, languageTag } = useLocalization();
  const dayjs = useDayjs();
  const pager = useRef<PagerRef>(null);
  const [index, setIndex] = useState(initialIndex);

  const shown = data[index];
  const title =
    shown &&
    capitalized(
      `${dayjs(new Date(shown.year, shown.month)).format('MMMM')} ${localizeNum(shown.year)}`,
      languageTag,
    );
  const turnTo = (page: number) => {
    setIndex(page);
    pager.current?.setPage(page);
  };

  return (
    <View style={[{ width }, style]}>
      <View style={[styles.header, { paddingHorizontal }]}>
        <PageButton
          Icon={IcCircularChevronLeft}
          label={localize('calendar_previousMonth')}
          disabled={index === 0}
          onPress={() => turnTo(index - 1)}
        />
        <Animated.View entering={FadeIn}>
          <LumetraText variant="body2Medium" alignSelf="center" textAlign="center">
            {title}
          </LumetraText>
        </Animated.View>
        <PageButton
          Icon={IcCircularChevronRight}
          label={localize('calendar_nextMonth')}
          disabled={index === data.length - 1}
          onPress={() => turnTo(index + 1)}
        />
      </View>
      <WeekdaysTextContainer style={[styles.weekdays, { paddingHorizontal }]} />
      <View style={[styles.pages, { height }]}>
        <Pager
          ref={pager}
          lazyRenderEnabled
          data={data}
          initialPageIndex={initialIndex}
          keyExtractor={({ month, year }) => `${year}-${month}`}
          renderItem={({ item }) => <CalendarDays {...days} date={item} style={{ paddingHorizontal }} />}
        />
      </View>
    </View>
  );
}

interface PageButtonProps {
  Icon: LumetraIcon;
  label: string;
  disabled: boolean;
  onPress: () => void;
}

function PageButton({ Icon, label, disabled, onPress }: PageButtonProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <LumetraPressable accessibilityLabel={label} disabled={disabled} hitSlop={8} onPress={onPress}>
      <Icon size="large" color={themeValueProvider.getColor('textColor')} />
      {disabled && (
        <View
          style={[StyleSheet.absoluteFill, { backgroundColor: themeValueProvider.getColor('disabledLayer') }]}
        />
      )}
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  weekdays: { marginTop: scaleHeight(8), paddingVertical: scaleHeight(8) },
  pages: { marginTop: scaleHeight(8) },
});
