import {
  LumetraText,
  scaleWidth,
  useControlName,
  useLocalization,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';

import { PROFILE_STREAKS_LIST_SCREEN_SKELETON } from '#/assets/animations/profileAnimations';
import HabitListEmptyState from '#/assets/illustrations/HabitListEmptyState';
import { QueryView } from '#/components/QueryStates';
import { SkeletonAnimation } from '#/components/SkeletonAnimation';
import { Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';
import { useCalendarDayStore } from '#/stores';

import { NoStreaks } from './NoStreaks';
import { ProfileHabitStreakListItem } from './ProfileHabitStreakListItem';
import { useStreakPages } from './useStreakPages';

/** A missed day ends streaks at midnight, so the pages load anew. */
export default function HabitStreaksListScreen() {
  return <StreaksList key={useCalendarDayStore((state) => state.today)} />;
}

function StreaksList() {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  const nameOf = useControlName();
  const navigation = useQelNavigation();
  const paddingBottom = useScreenBottomDistance();
  const { habits, query, loadMore } = useStreakPages();

  const footer = (
    <QueryView
      query={query}
      skeleton={<ActivityIndicator aria-label={nameOf('loading')} color={getColor('globalUiCoolGray400')} />}
      retryStyle={styles.retry}
    >
      {() => null}
    </QueryView>
  );

  const heading = (
    <LumetraText
      headingLevel={2}
      variant="headline3"
      alignSelf="center"
      margin={{ top: scaleWidth(20), bottom: scaleWidth(12) }}
    >
      {localize('habitStreakSheet_allHabits_text')}
    </LumetraText>
  );

  function renderList() {
    if (habits.length > 0) {
      return (
        <FlatList
          data={habits}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <ProfileHabitStreakListItem
              habit={item}
              showArrow
              onPress={({ id }) => navigation.navigate(Screens.HABIT_ITEM_STREAK_DETAIL, { habitId: id })}
            />
          )}
          initialNumToRender={20}
          onEndReached={loadMore}
          onEndReachedThreshold={0.5}
          ListHeaderComponent={heading}
          ListFooterComponent={footer}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.rows, { paddingBottom }]}
        />
      );
    }
    return (
      <QueryView
        query={query}
        skeleton={<SkeletonAnimation animation={PROFILE_STREAKS_LIST_SCREEN_SKELETON} />}
      >
        {() => <NoStreaks picture={<HabitListEmptyState />} />}
      </QueryView>
    );
  }

  return (
    <View style={styles.screen}>
      {habits.length === 0 && heading}
      {renderList()}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, gap: scaleWidth(8) },
  rows: { gap: scaleWidth(8), paddingHorizontal: scaleWidth(24) },
  retry: { minHeight: 0 },
});
