import { Image } from '@orlenta/platform';
import { type ColorValue, StyleSheet, View } from 'react-native';

import { LumetraText, LumetraTouchable } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { GradientFill } from '../../gradientFill';
import type { StoryViewData } from '../types';
import { StoryCardItemLoading } from './StoryCardItemLoading';

export const STORY_CARD_HEIGHT = scaleWidth(129);
const DEFAULT_LOADING_ANIMATION_DURATION = 900;
const RING = scaleWidth(48);
const THUMBNAIL = scaleWidth(45);

export interface StoryCardProps {
  item: StoryViewData;
  onPress: (item: StoryViewData) => void;
  /** The ring of an unseen story. */
  gradientColors: readonly [ColorValue, ColorValue];
  /** Shows a spinner in place of the ring. */
  isLoading?: boolean;
  /** Milliseconds for one turn of the spinner. */
  loadingAnimationDuration?: number;
  /** Loading has ended, with or without success. */
  onThumbnailImageLoaded?: () => void;
}

/** One story in the row. */
export function StoryCard({
  item,
  onPress,
  gradientColors,
  isLoading = false,
  loadingAnimationDuration,
  onThumbnailImageLoaded,
}: StoryCardProps) {
  const { themeValueProvider: theme } = useLumetraTheme();
  const seenColor = theme.getColor('storyCardDisabledGradientColor');
  return (
    <LumetraTouchable
      opacity={0.8}
      aria-busy={isLoading}
      onPress={() => onPress(item)}
      style={[styles.card, { backgroundColor: theme.getColor('storyCardBackgroundColor') }]}
    >
      <View style={styles.ring}>
        {!isLoading && <GradientFill colors={item.isRead ? [seenColor, seenColor] : gradientColors} />}
        <View style={[styles.thumbnail, { borderColor: theme.getColor('globalUiOpacityWhite') }]}>
          <Image
            source={item.thumbnailUrl || undefined}
            accessibilityLabel=""
            loading="eager"
            onLoadEnd={onThumbnailImageLoaded}
            style={styles.picture}
          />
        </View>
        {isLoading && (
          <StoryCardItemLoading turnMs={loadingAnimationDuration || DEFAULT_LOADING_ANIMATION_DURATION} />
        )}
      </View>
      <LumetraText
        variant="body3Medium"
        numberOfLines={3}
        margin={{ top: scaleHeight(8) }}
        color={theme.getColor(item.isRead ? 'globalUiCoolGray300' : 'globalUiCoolGray800')}
      >
        {item.title}
      </LumetraText>
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  card: {
    width: scaleWidth(106),
    height: STORY_CARD_HEIGHT,
    padding: scaleWidth(12),
    borderRadius: scaleWidth(12),
  },
  ring: {
    width: RING,
    height: RING,
    borderRadius: RING / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  thumbnail: {
    width: THUMBNAIL,
    height: THUMBNAIL,
    borderRadius: THUMBNAIL / 2,
    borderWidth: scaleWidth(1.5),
    overflow: 'hidden',
  },
  picture: { flex: 1 },
});
