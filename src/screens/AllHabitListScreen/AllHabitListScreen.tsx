import type { HabitItem, SavedHabit } from '@orlenta/contract';
import {
  LumetraStatusBar,
  LumetraText,
  scaleWidth,
  useDateFormatter,
  useLocalization,
  useLumetraUnitLocalizer,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import { useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { HABIT_LIST_SKELETON } from '#/assets/animations/profileAnimations';
import HabitListEmptyState from '#/assets/illustrations/HabitListEmptyState';
import { HabitItemBottomSheet, type HabitItemBottomSheetRef } from '#/components/HabitItemBottomSheet';
import { EmptyListMessage } from '#/components/EmptyListMessage';
import { QueryView } from '#/components/QueryStates';
import { SkeletonAnimation } from '#/components/SkeletonAnimation';
import { TodayListItem } from '#/components/TodayListItem';
import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useHasJustChanged, useQelNavigation, useQuery, useTypedLumetraTheme } from '#/hooks';
import { HABIT_CHANGE_TOPICS } from '#/messages';
import { logEvent } from '#/services/events/logEvent';
import { GetHabitListQuery } from '#/services/habits/queries/habitQueries';
import { useCalendarDayStore } from '#/stores';

import { FilterChips } from './FilterChips';
import { getDescriptionTitle } from './getDescriptionTitle';
import { HabitListDeleteBottomSheet, type HabitListDeleteBottomSheetRef } from './HabitListDeleteBottomSheet';
import { HABIT_FILTERS, HabitListFilter } from './habitListFilter';

const EDITOR_PARAMS = { referrerScreen: Screens.ALL_HABIT_LIST_SCREEN, getDataWithDate: false };

/** Card and sheet show a habit on one of its days; here it stands for all of them. */
const itemOf = (habit: SavedHabit): HabitItem => ({
  ...habit,
  date: habit.startDate,
  isCompleted: false,
  completionDate: null,
  sticker: null,
});

export default function AllHabitListScreen() {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize, localizeNum } = useLocalization();
  const { localizeUnitWithValue } = useLumetraUnitLocalizer();
  const { formatDate } = useDateFormatter();
  const navigation = useQelNavigation();
  const paddingBottom = useScreenBottomDistance();
  const habitSheet = useRef<HabitItemBottomSheetRef>(null);
  const deleteSheet = useRef<HabitListDeleteBottomSheetRef>(null);
  const [filter, setFilter] = useState(HabitListFilter.ALL);
  // Expiry and the "Today" label are evaluated again on every response, chip press and change of day.
  const [now, setNow] = useState(() => new Date());
  const allHabits = useQuery(new GetHabitListQuery(), {
    topics: HABIT_CHANGE_TOPICS,
    onSuccess: () => setNow(new Date()),
  });
  // Without a habit that was deleted, the rows below it move up.
  const haveMoved = useHasJustChanged(
    allHabits.status === 'loaded' ? allHabits.data.map(({ id }) => id).join() : undefined,
  );
  useEffect(() => useCalendarDayStore.subscribe(() => setNow(new Date())), []);
  useEffect(() => logEvent(Events.ALL_HABITS_LIST_DISPLAYED), []);

  const words = { localize, localizeNum, localizeUnitWithValue, formatDate };

  const renderHabit = ({ item: habit }: { item: SavedHabit }) => (
    <TodayListItem
      item={itemOf(habit)}
      description={getDescriptionTitle(habit, filter, now, words)}
      hideCheckButton
      disableLeftSwipe
      onItemPress={() => habitSheet.current?.show(itemOf(habit))}
      onEditActionPress={() =>
        navigation.navigate(Screens.EDIT_HABIT, { habitId: habit.id, ...EDITOR_PARAMS })
      }
      onDeleteActionPress={() => deleteSheet.current?.show(habit)}
    />
  );

  function renderList(all: SavedHabit[]) {
    const habits = all.filter((habit) => HABIT_FILTERS[filter](habit, now));
    if (habits.length === 0) {
      return (
        <EmptyListMessage
          picture={<HabitListEmptyState />}
          title={localize('habitListScreen_emptyState_title_text')}
          description={localize('habitListScreen_emptyState_text')}
        />
      );
    }
    return (
      <FlatList
        key={filter}
        data={habits}
        keyExtractor={({ id }) => id}
        renderItem={renderHabit}
        contentContainerStyle={{ paddingBottom, pointerEvents: haveMoved ? 'none' : 'auto' }}
        ListFooterComponent={
          <LumetraText
            variant="overlineSemiBold"
            alignSelf="center"
            color={getColor('globalUiCoolGray300')}
            margin={{ top: scaleWidth(16) }}
          >
            {localize('todayScreen_taskList_endOfTheList_text_UC')}
          </LumetraText>
        }
      />
    );
  }

  return (
    <View style={styles.screen}>
      <LumetraStatusBar />
      <FilterChips
        filter={filter}
        onChange={(chosen) => {
          if (allHabits.status === 'loading') return;
          setFilter(chosen);
          setNow(new Date());
        }}
      />
      <QueryView
        query={allHabits}
        skeleton={<SkeletonAnimation animation={HABIT_LIST_SKELETON} style={styles.skeleton} />}
      >
        {renderList}
      </QueryView>
      <HabitItemBottomSheet
        ref={habitSheet}
        {...EDITOR_PARAMS}
        displayCompletionStatus={false}
        onRemovePress={({ id }) => {
          const habit = allHabits.status === 'loaded' && allHabits.data.find((other) => other.id === id);
          if (habit) deleteSheet.current?.show(habit);
        }}
      />
      <HabitListDeleteBottomSheet ref={deleteSheet} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  skeleton: { marginTop: scaleWidth(8), marginHorizontal: scaleWidth(16) },
});
