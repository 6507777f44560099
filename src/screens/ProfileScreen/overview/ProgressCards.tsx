import {
  getPluralGroup,
  type LocalizationKey,
  LumetraText,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { Picture } from '#/components/Picture';
import { PubSubToken, Screens } from '#/constants/AppConstantsIndex';
import { useQuery, useTopic } from '#/hooks';
import { localizeCount } from '#/localization/localizeCount';
import { HABIT_CHANGE_TOPICS } from '#/messages';
import { InternalTabSwitchedPubSubData } from '#/navigation/tabBar';
import { getStickerComponentById, StickerType } from '#/services/habits/records';
import { resolveService } from '#/services/serviceLocator';
import { GetUserDetailQuery } from '#/services/user/queries';

import { localizeDays } from './localizeDays';
import { ProgressCard } from './ProgressCard';

/** The days and the current streak count those on which the app was used. */
const TOPICS = [...HABIT_CHANGE_TOPICS, PubSubToken.OPEN_APP_LOGGED];

async function loadDetail() {
  const { isSuccessful, data } = await resolveService('IQueryProcessor').processAsync(
    new GetUserDetailQuery(),
  );
  return isSuccessful ? { isSuccessful, data } : { isSuccessful };
}

const flame = () => <Picture source={getStickerComponentById(StickerType.Flame)} size={scaleWidth(32)} />;

/** The user's totals and streaks, as the back end counts them. */
export function ProgressCards() {
  const localization = useLocalization();
  const { localize, languageTag } = localization;
  const { data, retry } = useQuery(
    { key: 'userDetail', load: loadDetail },
    { topics: TOPICS, keepPreviousData: true, onFailure: () => {} },
  );
  useTopic(InternalTabSwitchedPubSubData, (tab) => tab === Screens.PROFILE && retry());

  const days = (value = 0) => localizeDays(value, localization);
  const habitCount = data?.committedHabitCount ?? 0;
  const habitsKey: LocalizationKey =
    getPluralGroup(languageTag, habitCount) === 'one'
      ? 'profileScreen_commitedHabitCard_habit_singular_text'
      : 'profileScreen_commitedHabitCard_habit_plural_text';

  return (
    <View style={styles.section}>
      <LumetraText headingLevel={2} variant="headline3" margin={{ bottom: scaleWidth(4) }}>
        {localize('profileScreen_statSection_title_text')}
      </LumetraText>
      <View style={styles.row}>
        <ProgressCard
          title={localize('profileScreen_statSection_totalDaysCard_text')}
          info={days(data?.committedDayCount)}
        />
        <ProgressCard
          title={localize('profileScreen_commitedHabitCard_text')}
          info={localizeCount(habitsKey, habitCount, localization)}
        />
      </View>
      <View style={styles.row}>
        <ProgressCard
          title={localize('profileScreen_currentStreakCard_text')}
          info={days(data?.currentStreak)}
        />
        <ProgressCard
          title={localize('profileScreen_bestStreakCard_text')}
          info={days(data?.bestStreak)}
          icon={flame}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: scaleWidth(8), marginTop: scaleWidth(24) },
  row: { flexDirection: 'row', gap: scaleWidth(8) },
});
