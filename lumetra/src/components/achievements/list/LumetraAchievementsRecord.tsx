import { StyleSheet, View } from 'react-native';

import { LumetraPressable, LumetraText } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleWidth } from '../../../scaling';
import { RemoteImage } from '../../remoteImage/RemoteImage';
import type { IAchievementItem } from '../types';

type RecordEntry = Pick<IAchievementItem, 'imageUrl' | 'hasBadge'>;

export interface LumetraAchievementsRecordProps {
  /** The caption; by default it counts the achievements. */
  title?: string;
  /** The first five are shown. */
  badges?: RecordEntry[];
  /** Above five, a sixth circle shows `moreImageUrl`. */
  totalBadgeCount?: number;
  /** Address of the "more" picture on the product's media host. */
  moreImageUrl?: string;
  onPress?: () => void;
}

const MAX_CIRCLES = 5;
const CIRCLE_SIZE = scaleWidth(28);
const OVERLAP = scaleWidth(6);

function AchievementsRecordItem({ imageUrl, hasBadge }: RecordEntry) {
  const { getColor } = useLumetraTheme().themeValueProvider;
  const backgroundColor = getColor(hasBadge ? 'white' : 'globalUiCoolGray25');
  return (
    <View style={[styles.circle, { backgroundColor, borderColor: getColor('globalUiCoolGray100') }]}>
      <RemoteImage url={imageUrl} style={styles.picture} />
    </View>
  );
}

/** A row of small overlapping badges with a caption. */
export function LumetraAchievementsRecord({
  title,
  badges = [],
  totalBadgeCount = 0,
  moreImageUrl = '',
  onPress,
}: LumetraAchievementsRecordProps) {
  const { getColor } = useLumetraTheme().themeValueProvider;
  const { localize, localizeNum } = useLocalization();
  const circles = badges.slice(0, MAX_CIRCLES);
  const more = totalBadgeCount > MAX_CIRCLES ? [{ imageUrl: moreImageUrl, hasBadge: true }] : [];

  function defaultCaption() {
    if (totalBadgeCount === 0) return localize('profileScreen_achievements_isFalse_title_text');
    if (totalBadgeCount === 1) return localize('profileScreen_achievements_isTrue_singular_title_text');
    return localize('profileScreen_achievements_isTrue_title_text', [localizeNum(totalBadgeCount)]);
  }

  return (
    <LumetraPressable onPress={onPress} hitSlop={scaleWidth(8)} style={styles.row}>
      {[...circles, ...more].map((entry, index) => (
        <AchievementsRecordItem key={index} {...entry} />
      ))}
      <LumetraText
        variant="body3SemiBold"
        alignSelf="center"
        flexShrink={1}
        color={getColor('badgeRecordTextColor')}
        margin={{ left: circles.length + more.length > 0 ? OVERLAP + scaleWidth(8) : 0 }}
      >
        {title || defaultCaption()}
      </LumetraText>
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: CIRCLE_SIZE,
  },
  circle: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    marginEnd: -OVERLAP,
    borderRadius: CIRCLE_SIZE / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: scaleWidth(24), height: scaleWidth(18) },
});
