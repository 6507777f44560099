import { BADGE_PICTURES_PATH, badgePicturePath } from '@orlenta/contract';
import {
  LumetraAchievements,
  LumetraAchievementsBadgeEarned,
  LumetraAchievementShareItem,
  LumetraAchievementsRecentBadges,
  LumetraAchievementsRecord,
  LumetraProfileHeader,
  LumetraShare,
  scaleWidth,
  SCREEN_HEIGHT,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';

const badges = [3, 7, 30, 100, 365].map((target, index) => ({
  id: target,
  title: `${target} in a row`,
  imageUrl: badgePicturePath('Streak', target, 'List', index < 2),
  hasBadge: index < 2,
  dateText: index < 2 ? 'Mar 4, 2026' : undefined,
  countText: index === 0 ? '3 Times' : undefined,
}));
const imageUrl = badgePicturePath('Streak', 30, 'Detail', true);
const texts = { title: '30 in a row', subtitle: 'For completing one habit 30 times in a row.' };
const ignore = () => {};

export default function Badges() {
  return (
    <Page>
      <Section title="LumetraProfileHeader">
        <LumetraProfileHeader
          isRegistered={false}
          onAccountBannerPress={ignore}
          onSettingsButtonPress={ignore}
        />
        <LumetraProfileHeader isRegistered userInfo={{ name: 'Ada Berg' }} isSettingsButtonDisabled />
      </Section>
      <Section title="LumetraAchievementsRecord">
        <LumetraAchievementsRecord onPress={ignore} />
        <LumetraAchievementsRecord
          badges={badges}
          totalBadgeCount={12}
          moreImageUrl={`${BADGE_PICTURES_PATH}/More.png`}
          onPress={ignore}
        />
      </Section>
      <Section title="LumetraAchievementsRecentBadges">
        <LumetraAchievementsRecentBadges badges={badges} onSeeAllPressed={ignore} />
      </Section>
      <Section title="LumetraAchievements">
        <View style={styles.fullWidth}>
          <LumetraAchievements rateTextVisible sections={[{ title: 'Streaks', badges }]} />
        </View>
      </Section>
      <Section title="LumetraAchievementsBadgeEarned">
        <View style={[styles.fullWidth, styles.page]}>
          <LumetraAchievementsBadgeEarned
            hasBadge
            showAllBadgesButton
            imageUrl={imageUrl}
            backgroundColors={{ startColor: '#FFD599', endColor: 'white' }}
            localizations={{ ...texts, date: 'Mar 4, 2026', count: '3 TIMES' }}
            onBack={ignore}
          />
        </View>
      </Section>
      <Section title="LumetraShare">
        <View style={[styles.fullWidth, styles.page]}>
          <LumetraShare
            headerTitle="Share"
            viewShot={
              <LumetraAchievementShareItem {...texts} imageUrl={imageUrl} backgroundColor="#5C1D10" />
            }
            onShare={ignore}
            onClose={ignore}
          />
        </View>
      </Section>
    </Page>
  );
}

const styles = StyleSheet.create({
  fullWidth: { marginHorizontal: scaleWidth(-16) },
  page: { height: SCREEN_HEIGHT },
});
