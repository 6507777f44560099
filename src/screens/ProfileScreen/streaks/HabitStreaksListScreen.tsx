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
import { RetryView } from '#/components/QueryStates';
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
  const { habits, isLoading, hasFailed, retry, loadMore } = useStreakPages();

  const footer = hasFailed ? (
    <RetryView onRetry={retry} style={styles.retry} />
  ) : (
    isLoading && <ActivityIndicator aria-label={nameOf('loading')} color={getColor('globalUiCoolGray400')} />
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
          ListFooterComponent={footer || null}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.rows, { paddingBottom }]}
        />
      );
    }
    if (isLoading) return <SkeletonAnimation animation={PROFILE_STREAKS_LIST_SCREEN_SKELETON} />;
    return hasFailed ? <RetryView onRetry={retry} /> : <NoStreaks picture={<HabitListEmptyState />} />;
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
