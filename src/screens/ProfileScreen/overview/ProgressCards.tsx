import type { UserDetail } from '@orlenta/contract';
import {
  getPluralGroup,
  type LocalizationKey,
  LumetraText,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { QueryView, Skeleton } from '#/components/QueryStates';
import { Picture } from '#/components/Picture';
import { PubSubToken, Screens } from '#/constants/AppConstantsIndex';
import { useQuery, useTopic } from '#/hooks';
import { localizeCount } from '#/localization/localizeCount';
import { HABIT_CHANGE_TOPICS } from '#/messages';
import { InternalTabSwitchedPubSubData } from '#/navigation/tabBar';
import type { QueryAnswer } from '#/services/cqrs/QueryAnswer';
import { getStickerComponentById, StickerType } from '#/services/habits/records';
import { resolveService } from '#/services/serviceLocator';
import { GetUserDetailQuery } from '#/services/user/queries';

import { localizeDays } from './localizeDays';
import { ProgressCard } from './ProgressCard';

/** The days and the current streak count those on which the app was used. */
const TOPICS = [...HABIT_CHANGE_TOPICS, PubSubToken.OPEN_APP_LOGGED];

type Stats = Pick<UserDetail, 'committedDayCount' | 'committedHabitCount' | 'currentStreak' | 'bestStreak'>;

async function loadStats(): Promise<QueryAnswer<Stats>> {
  const { isSuccessful, data } = await resolveService('IQueryProcessor').processAsync(
    new GetUserDetailQuery(),
  );
  if (!isSuccessful) return { isSuccessful };
  const { committedDayCount = 0, committedHabitCount = 0, currentStreak = 0, bestStreak = 0 } = data ?? {};
  return { isSuccessful, data: { committedDayCount, committedHabitCount, currentStreak, bestStreak } };
}

const flame = () => <Picture source={getStickerComponentById(StickerType.Flame)} size={scaleWidth(32)} />;

/** The user's totals and streaks, as the back end counts them. */
export function ProgressCards() {
  const localization = useLocalization();
  const { localize, languageTag } = localization;
  const stats = useQuery(
    { key: 'stats', load: loadStats },
    {
      topics: TOPICS,
      keepPreviousData: true,
      isEmpty: (known) => Object.values(known).includes(0),
      onFailure: () => {},
    },
  );
  useTopic(InternalTabSwitchedPubSubData, (tab) => tab === Screens.PROFILE && stats.retry());

  const days = (value: number) => localizeDays(value, localization);
  const habits = (count: number) => {
    const key: LocalizationKey =
      getPluralGroup(languageTag, count) === 'one'
        ? 'profileScreen_commitedHabitCard_habit_singular_text'
        : 'profileScreen_commitedHabitCard_habit_plural_text';
    return localizeCount(key, count, localization);
  };
  const renderCards = (known?: Stats) => (
    <>
      <View style={styles.row}>
        <ProgressCard
          title={localize('profileScreen_statSection_totalDaysCard_text')}
          info={known && days(known.committedDayCount)}
        />
        <ProgressCard
          title={localize('profileScreen_commitedHabitCard_text')}
          info={known && habits(known.committedHabitCount)}
        />
      </View>
      <View style={styles.row}>
        <ProgressCard
          title={localize('profileScreen_currentStreakCard_text')}
          info={known && days(known.currentStreak)}
        />
        <ProgressCard
          title={localize('profileScreen_bestStreakCard_text')}
          info={known && days(known.bestStreak)}
          icon={flame}
        />
      </View>
    </>
  );

  return (
    <View style={styles.section}>
      <LumetraText headingLevel={2} variant="headline3" margin={{ bottom: scaleWidth(4) }}>
        {localize('profileScreen_statSection_title_text')}
      </LumetraText>
      <QueryView
        isMinor
        query={stats}
        skeleton={<Skeleton style={styles.rows}>{renderCards()}</Skeleton>}
        retryStyle={styles.retry}
      >
        {renderCards}
      </QueryView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: scaleWidth(8), marginTop: scaleWidth(24) },
  rows: { gap: scaleWidth(8) },
  row: { flexDirection: 'row', gap: scaleWidth(8) },
  // As high as the cards.
  retry: { height: 2 * scaleWidth(62) + scaleWidth(8) },
});
