import { StyleSheet, View } from 'react-native';

import { LumetraPressable, LumetraText } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleWidth } from '../../../scaling';
import { RemoteImage } from '../../remoteImage/RemoteImage';
import type { IAchievementItem } from '../types';

interface AchievementItemProps extends IAchievementItem {
  /** "recent" is the compact form. */
  variant?: 'default' | 'recent';
  onPress?: (id: IAchievementItem['id']) => void;
  onImageLoaded?: () => void;
  /** Leaves presses to the view around it. */
  disabled?: boolean;
}

const CENTERED = { alignSelf: 'center', textAlign: 'center' } as const;

/** One badge, in a third of its row. */
export function AchievementItem({
  variant = 'default',
  onPress,
  onImageLoaded,
  disabled = false,
  ...badge
}: AchievementItemProps) {
  const { getColor } = useLumetraTheme().themeValueProvider;
  const isCompact = variant !== 'default';
  const content = (
    <>
      <RemoteImage
        url={badge.imageUrl}
        onLoadEnd={onImageLoaded}
        style={isCompact ? styles.compactPicture : styles.picture}
      />
      <LumetraText
        {...CENTERED}
        variant="body3SemiBold"
        // In large text a long word would be wider than the badge's third of the row.
        alignSelf="stretch"
        numberOfLines={2}
        adjustsFontSizeToFit
        color={getColor(badge.hasBadge ? 'globalUiCoolGray800' : 'globalUiCoolGray400')}
      >
        {badge.title}
      </LumetraText>
      {!!badge.dateText && (
        <LumetraText
          {...CENTERED}
          variant="footnote2Regular"
          color={getColor('badgeDateTextColor')}
          allowFontScaling={false}
        >
          {badge.dateText}
        </LumetraText>
      )}
      {!!badge.countText && (
        <LumetraText {...CENTERED} variant="footnote2SemiBold" color={getColor('globalUiCoolGray400')}>
          {badge.countText}
        </LumetraText>
      )}
    </>
  );
  const style = [styles.tile, !isCompact && styles.spaced];
  return disabled ? (
    <View style={style}>{content}</View>
  ) : (
    <LumetraPressable onPress={() => onPress?.(badge.id)} style={style}>
      {content}
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({
  // A percentage instead of a scaled width, because rounding would wrap the third tile at some screen widths.
  tile: { width: '33%', alignItems: 'center', gap: scaleWidth(2), paddingHorizontal: scaleWidth(5) },
  spaced: { paddingVertical: scaleWidth(12) },
  picture: { width: scaleWidth(96), height: scaleWidth(72), marginBottom: scaleWidth(6) },
  compactPicture: { width: scaleWidth(88), height: scaleWidth(64), marginBottom: scaleWidth(6) },
});
