import { LumetraText, scaleHeight, scaleWidth, useDayjs } from '@orlenta/lumetra';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { resolveService } from '#/services/serviceLocator';
import { type CalendarMonth, INITIAL_NUMBER_OF_NEXT_MONTHS } from '#/stores';

import { BottomUpList, type BottomUpListRef } from '../BottomUpList';
import { dayKeys } from './dayKeys';
import { getMonthKey, MONTH_COLOR } from './monthTables';
import { ScrollableCalendarMonth, type ScrollableCalendarMonthProps } from './ScrollableCalendarMonth';

export interface ScrollableCalendarRef {
  /** Returns to the current month. Does nothing in a list that started on another one. */
  scrollToInitialIndex: (animated?: boolean) => void;
}

interface ScrollableCalendarProps extends Pick<ScrollableCalendarMonthProps, 'renderItem'> {
  ref?: Ref<ScrollableCalendarRef>;
  /** Newest first. */
  data: readonly CalendarMonth[];
  /** The month that starts at the bottom edge. */
  initialScrollIndex?: number;
  monthHeight: number;
  onReachedTop?: () => void;
  isFetching?: boolean;
  scrollContentContainerStyle?: StyleProp<ViewStyle>;
}

function reportScrollFailure(error: unknown) {
  const crashlytics = resolveService('ICrashlyticsService');
  crashlytics.log('Cannot scrollToIndex', { message: (error as Error).message });
  crashlytics.recordError(error, 'ScrollableCalendar.scrollToInitialIndex');
}

/** Whole months, the newest at the bottom. A band names the month at the top edge. */
export function ScrollableCalendar({
  ref,
  data,
  renderItem,
  initialScrollIndex = 0,
  monthHeight,
  onReachedTop,
  isFetching,
  scrollContentContainerStyle,
}: ScrollableCalendarProps) {
  const dayjs = useDayjs();
  const list = useRef<BottomUpListRef>(null);
  const [topMonth, setTopMonth] = useState<number>();
  const initialOffset = initialScrollIndex * monthHeight;

  useImperativeHandle(ref, () => ({
    scrollToInitialIndex(animated = true) {
      if (initialScrollIndex !== INITIAL_NUMBER_OF_NEXT_MONTHS || !list.current) return;
      try {
        list.current.scrollToOffset(initialOffset, animated);
      } catch (error) {
        reportScrollFailure(error);
      }
    },
  }));

  return (
    <View {...dayKeys} style={styles.calendar}>
      <BottomUpList
        ref={list}
        data={data}
        keyExtractor={({ month, year }) => `scrollableCalendarMonth${month}${year}`}
        getHeight={() => monthHeight}
        renderItem={(month) => (
          <ScrollableCalendarMonth date={month} height={monthHeight} renderItem={renderItem} />
        )}
        initialOffset={initialOffset}
        isLoadingMore={isFetching}
        onReachedTop={onReachedTop}
        onTopRowChange={({ month }) => setTopMonth(month)}
        style={scrollContentContainerStyle}
      />
      {topMonth !== undefined && (
        <View aria-hidden style={[styles.band, { backgroundColor: MONTH_COLOR[topMonth] }]}>
          <LumetraText variant="body3SemiBold">{getMonthKey(dayjs)[topMonth]}</LumetraText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  calendar: { flex: 1 },
  band: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    paddingVertical: scaleHeight(8),
    paddingHorizontal: scaleWidth(24),
    pointerEvents: 'none',
  },
});
