import { LiveRegion, LumetraText, scaleWidth, useControlName, useLocalization } from '@orlenta/lumetra';
import { useIsFocused } from '@react-navigation/native';
import { type Ref, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { ScrollableCalendar } from '#/components/AppComponentsIndex';
import {
  HabitCalendarItem,
  keyExtractorForDate,
  type ScrollableCalendarRef,
} from '#/components/ScrollableCalendar';
import { RetryLink } from '#/components/QueryStates';
import { useTypedLumetraTheme } from '#/hooks';
import { TAB_BAR_HEIGHT } from '#/navigation/tabBar';
import { useService } from '#/services/serviceLocator';
import { type HabitCalendarDayInfo, INITIAL_NUMBER_OF_NEXT_MONTHS, useHabitCalendarStore } from '#/stores';

const MONTH_HEIGHT = scaleWidth(400);

interface MonthsTabProps {
  calendarRef: Ref<ScrollableCalendarRef>;
  onDayPress: (day: HabitCalendarDayInfo) => void;
}

/** The month list, filled from the habit calendar store. */
export function MonthsTab({ calendarRef, onDayPress }: MonthsTabProps) {
  const { localize } = useLocalization();
  const manager = useService('IHabitCalendarDataManager');
  const months = useHabitCalendarStore((state) => state.scrollableCalendarData);
  const isFetching = useHabitCalendarStore((state) => state.isFetching);
  const loadError = useHabitCalendarStore((state) => state.loadError);
  const nameOf = useControlName();
  const { themeValueProvider } = useTypedLumetraTheme();
  const isFocused = useIsFocused();
  const message = loadError || localize('global_iapErrorMessage_text');
  const [isRetrying, setIsRetrying] = useState(false);
  const retry = async () => {
    setIsRetrying(true);
    await manager.retry();
    setIsRetrying(false);
  };
  return (
    <>
      <ScrollableCalendar
        ref={calendarRef}
        data={months}
        initialScrollIndex={INITIAL_NUMBER_OF_NEXT_MONTHS}
        monthHeight={MONTH_HEIGHT}
        isFetching={isFetching}
        onReachedTop={() => void manager.loadMorePreviousMonth()}
        renderItem={({ date }) => <Day date={date} onDayPress={onDayPress} />}
      />
      {/* Without it, days that have not loaded look like days on which nothing was done. */}
      {isFocused && loadError !== undefined && (
        <LiveRegion
          isAlert
          text={message}
          style={[styles.notice, { backgroundColor: themeValueProvider.getColor('globalUiOpacityWhite') }]}
        >
          <LumetraText variant="body2Regular" flexShrink={1}>
            {message}
          </LumetraText>
          {isRetrying ? (
            <ActivityIndicator
              aria-label={nameOf('loading')}
              color={themeValueProvider.getColor('habitGreen100')}
            />
          ) : (
            <RetryLink onRetry={() => void retry()} />
          )}
        </LiveRegion>
      )}
    </>
  );
}

const dayInfoOf = (date: Date): HabitCalendarDayInfo =>
  useHabitCalendarStore.getState().habitData[keyExtractorForDate(date)] ?? {
    date,
    isCompleted: false,
    totalCount: 0,
    doneCount: 0,
  };

/** Each day reads the store itself, so that a tick or an older month does not render the other days again. */
function Day({ date, onDayPress }: { date: Date } & Pick<MonthsTabProps, 'onDayPress'>) {
  const key = keyExtractorForDate(date);
  const isCompleted = useHabitCalendarStore((state) => state.habitData[key]?.isCompleted ?? false);
  return (
    <HabitCalendarItem date={date} isCompletedDay={isCompleted} onPress={() => onDayPress(dayInfoOf(date))} />
  );
}

const styles = StyleSheet.create({
  notice: {
    position: 'absolute',
    // Above the round button of the tab bar.
    bottom: TAB_BAR_HEIGHT + scaleWidth(32),
    start: scaleWidth(16),
    end: scaleWidth(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: scaleWidth(16),
    padding: scaleWidth(16),
    borderRadius: scaleWidth(16),
    boxShadow: '0 8px 20px rgba(36, 46, 66, 0.18)',
  },
});
