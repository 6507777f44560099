import {
  type LumetraMargin,
  LumetraStyleFormatter,
  LumetraText,
  scaleHeight,
  useLocalization,
} from '@orlenta/lumetra';
import { View } from 'react-native';

import { TODAY_REFLECTION_SKELETON } from '#/assets/animations/todayAnimations';
import { FittedAnimation } from '#/components/FittedAnimation';
import { mirroredInRtl } from '#/components/mirroredInRtl';
import { MoodSummaryCard } from '#/components/MoodSummaryCard';
import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useIsWalkthroughActive, useQelNavigation, useQuery } from '#/hooks';
import { REFLECTION_CHANGE_TOPICS } from '#/messages';
import { GetReflectionDataQuery } from '#/services/journal/queries';
import { logEvent } from '#/services/events/logEvent';
import { daySpan } from '#/services/habits/records/daySpan';
import { getMood } from '#/services/journal/reflection';
import { useCalendarDayStore, useDateSelectionFromWeeklyCalendarStore } from '#/stores';

import { AddReflectionCard } from './AddReflectionCard';

/** Today's mood, or the card that asks for it. */
export function TodayReflection({ margin }: { margin?: LumetraMargin }) {
  const today = useCalendarDayStore((state) => state.today);
  const { localize } = useLocalization();
  const navigation = useQelNavigation();
  // Also while the tour is pending: it starts within a second, and the list would move up.
  const isTourActive = useIsWalkthroughActive();
  const isToday = useDateSelectionFromWeeklyCalendarStore((state) => state.isToday);
  const { data, isLoading, hasFailed } = useQuery(new GetReflectionDataQuery(...daySpan(today)), {
    topics: REFLECTION_CHANGE_TOPICS,
  });
  // A reload follows a change, so after a failed one the previous mood may be stale.
  const logs = hasFailed ? [] : data;
  if (!isToday || isTourActive) return null;

  const mood = getMood(logs);
  const openReflection = () => {
    logEvent(Events.REFLECTION_BANNER_CARD_CLICKED);
    const params = { logData: logs && mood !== undefined ? [logs] : undefined };
    navigation.navigate(Screens.TODAY_MOOD_SCREEN, params);
  };
  return (
    <View style={LumetraStyleFormatter.formatMargin(margin)}>
      <LumetraText variant="headline3" margin={{ bottom: scaleHeight(12) }}>
        {localize('todayScreen_addReflection_title_text')}
      </LumetraText>
      {isLoading ? (
        <FittedAnimation loop animation={TODAY_REFLECTION_SKELETON} style={mirroredInRtl} />
      ) : mood === undefined ? (
        <AddReflectionCard onReflectionAdd={openReflection} />
      ) : (
        <MoodSummaryCard type={mood} titleVariant="headline2" onPress={openReflection} />
      )}
    </View>
  );
}
