import type { HabitStreakItem } from '@orlenta/contract';
import {
  LumetraContainer,
  LumetraMiniChartHeader,
  LumetraText,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { PROFILE_STREAKS_CONTAINER_SKELETON } from '#/assets/animations/profileAnimations';
import EmptyStateWithAddHabitImage from '#/assets/illustrations/EmptyStateWithAddHabitImage';
import { QueryView } from '#/components/QueryStates';
import { SkeletonAnimation } from '#/components/SkeletonAnimation';
import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation, useQuery, useTypedLumetraTheme } from '#/hooks';
import { HABIT_CHANGE_TOPICS } from '#/messages';
import type { QueryAnswer } from '#/services/cqrs/QueryAnswer';
import { logEvent } from '#/services/events/logEvent';
import { GetHabitStreaksListQuery } from '#/services/habits/queries/habitQueries';
import { resolveService } from '#/services/serviceLocator';
import { useCalendarDayStore } from '#/stores';

import { NoStreaks } from './NoStreaks';
import { ProfileHabitStreakListItem } from './ProfileHabitStreakListItem';

const SHOWN_HABITS = 3;
const PICTURE_SIZE = scaleWidth(40);

async function loadBestStreaks(): Promise<QueryAnswer<HabitStreakItem[]>> {
  const answer = await resolveService('IQueryProcessor').processAsync(
    new GetHabitStreaksListQuery(SHOWN_HABITS, 1),
  );
  return answer.isSuccessful ? { ...answer, data: answer.data.data } : answer;
}

/** The habits with the longest current streaks. Switched off, it draws and loads nothing. */
export function ProfileStreaksContainer() {
  const [isEnabled] = useState(
    () => resolveService('IRemoteConfigJsonGetter').get('habit_streaks_config').enabled,
  );
  return isEnabled && <StreaksCard />;
}

function StreaksCard() {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  const navigation = useQelNavigation();
  // A missed day ends a streak at midnight, without any change to the habits.
  const today = useCalendarDayStore((state) => state.today);
  const bestStreaks = { key: today, load: loadBestStreaks };
  const query = useQuery(bestStreaks, {
    topics: HABIT_CHANGE_TOPICS,
    keepPreviousData: true,
    onFailure: () => {},
  });

  const openAll = () => {
    logEvent(Events.HABIT_STREAK_SEE_ALL_CLICKED);
    navigation.navigate(Screens.HABIT_STREAKS_LIST);
  };

  return (
    <LumetraContainer backgroundColor="globalUiCoolGray25" style={styles.card}>
      <LumetraMiniChartHeader
        headerTitle={
          <LumetraText
            variant="footnote2SemiBold"
            color={getColor('globalUiCoolGray400')}
            margin={{ vertical: scaleWidth(4) }}
          >
            {localize('profileScreen_bestHabitsCard_text')}
          </LumetraText>
        }
        headerSeeAllText={localize('profileScreen_commitedHabitCard_seeAll_text')}
        headerOnSeeAllPressed={query.status === 'loaded' && query.data.length > 0 ? openAll : undefined}
      />
      <QueryView
        query={query}
        skeleton={<SkeletonAnimation animation={PROFILE_STREAKS_CONTAINER_SKELETON} />}
        retryStyle={styles.retry}
      >
        {(habits) =>
          habits.length > 0 ? (
            habits.map((habit) => <ProfileHabitStreakListItem key={habit.id} habit={habit} />)
          ) : (
            <NoStreaks picture={<EmptyStateWithAddHabitImage width={PICTURE_SIZE} height={PICTURE_SIZE} />} />
          )
        }
      </QueryView>
    </LumetraContainer>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: scaleWidth(8),
    marginTop: scaleWidth(8),
    padding: scaleWidth(12),
    borderRadius: scaleWidth(16),
  },
  retry: { minHeight: scaleWidth(144), marginTop: 0 },
});
