import { StyleSheet, View } from 'react-native';

import { LumetraPressable } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleWidth } from '../../../scaling';
import { LumetraMiniChartHeader } from '../../charts/cards/LumetraMiniChartHeader';
import type { IAchievementItem } from '../types';
import { AchievementItem } from './AchievementItem';

export interface LumetraAchievementsRecentBadgesProps {
  /** The first three are shown. */
  badges: IAchievementItem[];
  /** "Achievements" by default. */
  title?: string;
  /** Called by the link and by a press on the card. */
  onSeeAllPressed?: () => void;
}

/** The newest badges on a card, under a title with a link to all. */
export function LumetraAchievementsRecentBadges({
  badges,
  title,
  onSeeAllPressed,
}: LumetraAchievementsRecentBadgesProps) {
  const { getColor } = useLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  const heading = title || localize('profileScreen_achievementsCard_title_text');
  return (
    <View style={styles.block}>
      <LumetraMiniChartHeader
        headerTitle={heading}
        headerSeeAllText={localize('profileScreen_graphView_see_text')}
        headerOnSeeAllPressed={onSeeAllPressed}
      />
      <LumetraPressable
        accessibilityLabel={badges.length === 0 ? heading : undefined}
        backgroundColor={getColor('achievementSectionBackgroundColor')}
        tapBackgroundColor={getColor('globalUiCoolGray50')}
        onPress={onSeeAllPressed}
        style={styles.card}
      >
        {badges.slice(0, 3).map((badge) => (
          <AchievementItem key={badge.id} variant="recent" disabled {...badge} />
        ))}
      </LumetraPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: scaleWidth(12) },
  card: {
    flexDirection: 'row',
    // The card keeps its size while the badges load.
    minHeight: scaleWidth(136),
    paddingVertical: scaleWidth(16),
    paddingHorizontal: scaleWidth(4),
    borderRadius: scaleWidth(16),
  },
});
