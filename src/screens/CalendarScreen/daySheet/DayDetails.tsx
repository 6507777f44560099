import { dayOf, type HabitItem } from '@orlenta/contract';
import { LumetraButton, LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { SectionList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import { mirroredInRtl } from '#/components/mirroredInRtl';
import { EmptyView, QueryView } from '#/components/QueryStates';
import { TodayListItem } from '#/components/TodayListItem';
import { useQuery, useTypedLumetraTheme } from '#/hooks';
import { GetHabitDataQuery } from '#/services/habits/queries/habitQueries';
import { daySpan } from '#/services/habits/records/daySpan';
import { type HabitCalendarDayInfo, useCalendarDayStore } from '#/stores';

import { DailyStats } from './DailyStats';
import type { DayCounts } from './dayResult';
import { DaySummary, DayTitle } from './DayTitle';

const countsOf = (habits: HabitItem[]): DayCounts => ({
  totalCount: habits.length,
  doneCount: habits.filter(({ isCompleted }) => isCompleted).length,
});

export function DayDetails({ day, onAddHabit }: { day: HabitCalendarDayInfo; onAddHabit: () => void }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const { bottom } = useSafeAreaInsets();
  const isFuture = useCalendarDayStore(({ today }) => dayOf(day.date) > today);
  const query = useQuery(new GetHabitDataQuery(...daySpan(dayOf(day.date))));
  const habits = query.status === 'loaded' ? query.data.flatMap(({ data }) => data) : undefined;

  if (query.status === 'failed' || habits?.length === 0) {
    return (
      <>
        <DayTitle date={day.date} />
        <QueryView query={query} skeleton={null} retryStyle={styles.message}>
          {() => (
            <EmptyView text={localize('journalScreen_emptyState_noHabit_title_text')} style={styles.message}>
              <LumetraButton
                size="small"
                variant="flex"
                title={localize('journalScreen_emptyState_noHabit_button_text')}
                onPress={onAddHabit}
              />
            </EmptyView>
          )}
        </QueryView>
      </>
    );
  }

  // The calendar has no counts for a month that is still loading or has failed to load.
  const counts = habits ? countsOf(habits) : day.totalCount > 0 ? day : undefined;
  return (
    <SectionList
      sections={query.status === 'loaded' ? query.data : []}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <TodayListItem item={item} disabled />}
      renderSectionHeader={({ section }) => (
        <View accessible role="heading" aria-level={3} style={styles.sectionHeader}>
          <LumetraText variant="headline3">{section.header}</LumetraText>
        </View>
      )}
      ListHeaderComponent={
        <>
          <DayTitle date={day.date} />
          <DaySummary counts={counts} isFuture={isFuture} />
          {!isFuture && counts && <DailyStats {...counts} />}
          {query.status === 'loading' && (
            <LottieAnimation
              autoPlay
              loop
              source={AppAnimations.dateDetailSheetListSkeleton}
              style={[styles.skeleton, mirroredInRtl]}
            />
          )}
        </>
      }
      ListFooterComponent={
        <LumetraText
          variant="captionMiniBold"
          alignSelf="center"
          color={themeValueProvider.getColor('globalUiCoolGray400')}
          margin={{ top: scaleHeight(24), bottom: bottom + scaleHeight(24) }}
        >
          {localize('todayScreen_taskList_endOfTheList_text_UC')}
        </LumetraText>
      }
      stickySectionHeadersEnabled={false}
      showsVerticalScrollIndicator={false}
      windowSize={5}
      // Nothing in the list takes the focus, so the keyboard needs the list itself to scroll it.
      tabIndex={0}
    />
  );
}

const styles = StyleSheet.create({
  message: { flex: 1, marginTop: scaleHeight(64) },
  sectionHeader: {
    marginTop: scaleHeight(24),
    marginBottom: scaleHeight(4),
    marginHorizontal: scaleWidth(16),
  },
  skeleton: { width: '100%', aspectRatio: 375 / 676 },
});
