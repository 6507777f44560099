import {
  IcCircularChevronLeft,
  LumetraEmojiIcon,
  LumetraEmojis,
  LumetraText,
  LumetraTouchable,
  scaleHeight,
  scaleWidth,
  useControlName,
  useLocalization,
  useScreenBottomDistance,
  useToastsBelowHeader,
} from '@orlenta/lumetra';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HABIT_STREAK_DETAIL_SCREEN_SKELETON } from '#/assets/animations/profileAnimations';
import { SkeletonAnimation } from '#/components/SkeletonAnimation';
import { Events } from '#/constants/events';
import {
  useFailureMessage,
  useGoBackIf,
  useQelNavigation,
  useQelRoute,
  useQuery,
  useTypedLumetraTheme,
} from '#/hooks';
import { textParam } from '#/navigation/linkParams';
import { logEvent } from '#/services/events/logEvent';
import { GetHabitStreakDetailQuery } from '#/services/habits/queries/habitQueries';

import { HabitItemStreakCalendar } from './HabitItemStreakCalendar';
import { HabitStreakStatsCardsContainer } from './HabitStreakStatsCardsContainer';

const thisMonth = (now = new Date()) => ({ year: now.getFullYear(), month: now.getMonth() });

export default function HabitItemStreakDetailScreen() {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  const nameOf = useControlName();
  const navigation = useQelNavigation();
  const top = Math.max(useSafeAreaInsets().top, scaleWidth(8));
  const paddingBottom = useScreenBottomDistance();
  useToastsBelowHeader('screen');
  const habitId = textParam(useQelRoute<'HABIT_ITEM_STREAK_DETAIL'>().params?.habitId);
  const onFailure = useFailureMessage();
  const detail = useQuery(habitId ? new GetHabitStreakDetailQuery(habitId) : undefined, { onFailure });
  const habit = detail.status === 'loaded' ? detail.data : undefined;
  const [month, setMonth] = useState(thisMonth);

  useEffect(() => logEvent(Events.HABIT_STREAK_ITEM_DETAIL_DISPLAYED), []);
  useGoBackIf(!habitId || detail.status === 'failed');

  return (
    <View style={[styles.screen, { paddingTop: top, backgroundColor: habit?.secondaryColor }]}>
      {detail.status === 'loading' && (
        <SkeletonAnimation animation={HABIT_STREAK_DETAIL_SCREEN_SKELETON} style={styles.skeleton} />
      )}
      {/* Also shown while loading: the route has no back gesture. */}
      <View style={styles.header}>
        <LumetraTouchable
          accessibilityLabel={nameOf('back')}
          hitSlop={scaleWidth(8)}
          onPress={() => navigation.goBack()}
        >
          <IcCircularChevronLeft size="large" fillColor={getColor(habit ? 'white' : 'globalUiCoolGray50')} />
        </LumetraTouchable>
        <View style={styles.headerTitle}>
          <LumetraText headingLevel={1} variant="body1SemiBold" alignSelf="center" numberOfLines={1}>
            {localize('habitStreakSheet_topBar_text')}
          </LumetraText>
        </View>
      </View>
      {!!habit && (
        <ScrollView
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.content, { paddingBottom }]}
        >
          {!!habit.symbol && (
            <LumetraEmojiIcon
              emoji={LumetraEmojis[habit.symbol] ?? LumetraEmojis.sparkles}
              size="massive"
              style={styles.emoji}
            />
          )}
          <LumetraText
            headingLevel={2}
            variant="headline1"
            alignSelf="stretch"
            textAlign="center"
            numberOfLines={1}
            adjustsFontSizeToFit
            margin={{ bottom: scaleWidth(16) }}
          >
            {habit.title}
          </LumetraText>
          <HabitStreakStatsCardsContainer habitDetail={habit} />
          <HabitItemStreakCalendar habitDetail={habit} currentMonth={month} onMonthChange={setMonth} />
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  skeleton: { ...StyleSheet.absoluteFill },
  // As high as the stack's own header, so that the title keeps its place between the list and this screen.
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleWidth(32),
    marginBottom: scaleHeight(24),
    paddingHorizontal: scaleWidth(24),
  },
  headerTitle: { flex: 1, marginEnd: scaleWidth(32) },
  content: { gap: scaleWidth(8), paddingTop: scaleHeight(20), paddingHorizontal: scaleWidth(24) },
  emoji: { alignSelf: 'center' },
});
