import { LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { TODAY_REFLECTION_SKELETON } from '#/assets/animations/todayAnimations';
import { FittedAnimation } from '#/components/FittedAnimation';
import { MoodSummaryCard } from '#/components/MoodSummaryCard';
import { PubSubToken, Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation } from '#/hooks';
import { GetReflectionDataQuery } from '#/services/cqrs/QueriesIndex';
import { logEvent } from '#/services/events/logEvent';
import { getMood } from '#/services/journal/reflection';
import { useCalendarDayStore, useDateSelectionFromWeeklyCalendarStore } from '#/stores';

import { useDaysQuery } from '../useDaysQuery';
import { AddReflectionCard } from './AddReflectionCard';

const TOPICS = [PubSubToken.RESET_HABITS_DATA, PubSubToken.LOG_ADDED, PubSubToken.LOG_DELETED];

/** How today feels, or the question about it. */
export function TodayReflection() {
  const today = useCalendarDayStore((state) => state.today);
  // Yesterday's mood must not stand there until the new day's answer comes.
  return <ReflectionOf key={today} today={today} />;
}

function ReflectionOf({ today }: { today: number }) {
  const { localize } = useLocalization();
  const navigation = useQelNavigation();
  const isShown = useDateSelectionFromWeeklyCalendarStore((state) => state.isToday);
  const logs = useDaysQuery({
    Query: GetReflectionDataQuery,
    firstDay: today,
    lastDay: today,
    topics: TOPICS,
    // It is asked for when it has changed, so after a failure the old one is known to be wrong.
    next: (data = []) => data,
  });
  if (!isShown) return null;

  const mood = getMood(logs);
  const openReflection = () => {
    logEvent(Events.REFLECTION_BANNER_CARD_CLICKED);
    const params = { logData: mood === undefined ? undefined : [logs] };
    navigation.navigate(Screens.LOGGING_STACK, { screen: Screens.TODAY_MOOD_SCREEN, params });
  };
  return (
    <View style={styles.section}>
      <LumetraText variant="headline3" margin={{ bottom: scaleHeight(12) }}>
        {localize('todayScreen_addReflection_title_text')}
      </LumetraText>
      {!logs ? (
        <FittedAnimation loop animation={TODAY_REFLECTION_SKELETON} />
      ) : mood === undefined ? (
        <AddReflectionCard onReflectionAdd={openReflection} />
      ) : (
        <MoodSummaryCard type={mood} titleVariant="headline2" onPress={openReflection} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: scaleHeight(24), marginHorizontal: scaleWidth(16) },
});
