import {
  type IAchievementSection,
  LumetraAchievements,
  LumetraStatusBar,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { BADGE_LIST_SKELETON } from '#/assets/animations/profileAnimations';
import { RetryView } from '#/components/QueryStates';
import { SkeletonAnimation } from '#/components/SkeletonAnimation';
import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation, useQelRoute } from '#/hooks';
import { textParam } from '#/navigation/linkParams';
import type { BadgeItem } from '#/services/achievements/BadgeItem';
import { logEvent } from '#/services/events/logEvent';

import { useAllBadges } from './useBadgeQueries';
import { useEarnedTexts } from './useEarnedTexts';

const MIN_SKELETON_MS = 1100;
/** After this time the list shows without the pictures that are still on their way. */
const PICTURES_TIMEOUT_MS = 6000;
const FADE_MS = 300;

function useHasElapsed(ms: number): boolean {
  const [hasElapsed, setHasElapsed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasElapsed(true), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  return hasElapsed;
}

/** In the order in which their groups first appear. */
function useSections(badges: BadgeItem[]): IAchievementSection[] {
  const earnedTexts = useEarnedTexts();
  const titles = new Set(badges.map(({ groupName }) => groupName ?? ''));
  return [...titles].map((title) => ({
    title,
    badges: badges
      .filter(({ groupName }) => (groupName ?? '') === title)
      .map((badge) => ({
        id: badge.id,
        title: badge.badgeName ?? '',
        imageUrl: badge.listImage ?? '',
        hasBadge: badge.isEarned,
        ...earnedTexts(badge),
      })),
  }));
}

export default function AchievementsScreen() {
  const { localize } = useLocalization();
  const navigation = useQelNavigation();
  const { params } = useQelRoute<'ACHIEVEMENTS'>();
  const allBadges = useAllBadges();
  const badges = allBadges.status === 'loaded' ? allBadges.data : [];
  const sections = useSections(badges);
  const [arePicturesLoaded, setArePicturesLoaded] = useState(false);
  const hasMinTimePassed = useHasElapsed(MIN_SKELETON_MS);
  const hasTimedOut = useHasElapsed(PICTURES_TIMEOUT_MS);

  const hasList = badges.some(({ listImage }) => listImage);
  const isListShown = hasList && hasMinTimePassed && (arePicturesLoaded || hasTimedOut);
  const fade = useAnimatedStyle(() => ({ opacity: withTiming(isListShown ? 1 : 0, { duration: FADE_MS }) }));

  const logDisplay = useEffectEvent(() =>
    logEvent(Events.ACHIEVEMENTS_DISPLAYED, {
      page: textParam(params?.referrerScreen),
      badgeType: textParam(params?.referrerBadgeType),
    }),
  );
  useEffect(() => {
    if (isListShown) logDisplay();
  }, [isListShown]);

  const open = (id: string | number) => {
    const badge = badges.find((candidate) => candidate.id === id);
    if (badge)
      navigation.navigate(Screens.BADGE_EARNED, { referrerScreen: Screens.ACHIEVEMENTS, badgeData: [badge] });
  };

  return (
    <View style={styles.screen}>
      <LumetraStatusBar />
      {hasList || allBadges.status === 'loading' ? (
        <>
          {/* Laid out while it is still invisible, so that its pictures load. */}
          <Animated.View style={[styles.screen, fade]}>
            <LumetraAchievements
              rateTextVisible
              sections={hasList ? sections : []}
              onAchievementPress={open}
              onBadgesLoaded={() => setArePicturesLoaded(true)}
            />
          </Animated.View>
          {!isListShown && <SkeletonAnimation animation={BADGE_LIST_SKELETON} style={styles.skeleton} />}
        </>
      ) : (
        <RetryView
          text={(allBadges.status === 'failed' && allBadges.errorMessage) || localize('awards_notLoaded')}
          onRetry={allBadges.retry}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  skeleton: { ...StyleSheet.absoluteFill, padding: scaleWidth(24) },
});
