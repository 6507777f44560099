import {
  LumetraAchievementsRecentBadges,
  LumetraContainer,
  LumetraStatusBar,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useToastsBelowHeader,
} from '@orlenta/lumetra';
import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Banner } from '#/components/Banner';
import { RetryLink } from '#/components/QueryStates';
import { Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation } from '#/hooks';
import { TAB_BAR_HEIGHT } from '#/navigation/tabBar';
import { useService } from '#/services/serviceLocator';
import { useIsRegistered } from '#/services/user/membership';

import { useBadgeSummary } from './achievements/useBadgeQueries';
import { useEarnedTexts } from './achievements/useEarnedTexts';
import { BANNER_HEIGHT } from './overview/CreateAccountBanner';
import { ProfileUpperContainer } from './overview/ProfileUpperContainer';
import { PROMOTED_APPS } from './promotion/promotedApps';
import { PromotionApp } from './promotion/PromotionApp';

const CONTENT_TOP = scaleHeight(16);

export default function ProfileScreen() {
  const { localize } = useLocalization();
  const navigation = useQelNavigation();
  const { top } = useSafeAreaInsets();
  const earnedTexts = useEarnedTexts();
  const isAchievementsEnabled = useService('IRemoteConfigJsonGetter').get('achievements_config').enabled;
  const summary = useBadgeSummary(isAchievementsEnabled);
  const scrollView = useRef<ScrollView>(null);
  useScrollToTop(scrollView);
  const isGuest = useIsRegistered() === false;
  useToastsBelowHeader('screen', CONTENT_TOP + (isGuest ? BANNER_HEIGHT : 0));

  const badges = summary.status === 'loaded' ? summary.data : undefined;
  const recentBadges = badges?.badges.map((badge, index) => ({
    id: `profile-screen-achievements-summary-badge-${index}`,
    title: badge.badgeName ?? '',
    imageUrl: badge.image,
    hasBadge: badge.earnedCount > 0,
    ...earnedTexts(badge),
  }));

  return (
    <LumetraContainer style={[styles.screen, { paddingTop: top }]}>
      <LumetraStatusBar />
      <ScrollView
        ref={scrollView}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <ProfileUpperContainer badgesData={badges} isAchievementsEnabled={isAchievementsEnabled} />
        <Banner />
        {isAchievementsEnabled && (
          <View>
            <LumetraAchievementsRecentBadges
              title={localize('profileScreen_awardsSection_title_text')}
              badges={recentBadges ?? []}
              onSeeAllPressed={() =>
                navigation.navigate(Screens.ACHIEVEMENTS, { referrerScreen: Screens.PROFILE })
              }
            />
            {summary.status !== 'loaded' && (
              <View style={styles.retry}>
                {summary.status === 'failed' && <RetryLink onRetry={summary.retry} />}
              </View>
            )}
          </View>
        )}
        {PROMOTED_APPS.length > 0 && <PromotionApp />}
      </ScrollView>
    </LumetraContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: {
    gap: scaleWidth(28),
    paddingTop: CONTENT_TOP,
    paddingHorizontal: scaleWidth(24),
    paddingBottom: TAB_BAR_HEIGHT + scaleHeight(40),
  },
  // On the empty card, below its title. It takes the card's presses, also the second one of a double tap.
  retry: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    height: scaleWidth(136),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
