import { LumetraText, LumetraTouchable, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

export const CARD_WIDTH = scaleWidth(156);
export const CARD_HEIGHT = scaleWidth(208);
export const CARD_GAP = scaleWidth(16);
export const CARD_RADIUS = scaleWidth(12);

interface PictureCardProps {
  ref?: Ref<View>;
  image?: string | null;
  title?: string | null;
  onPress: () => void;
  /** Loading has ended, with or without success. */
  onImageLoaded?: () => void;
  /** As wide as the screen's content, with the title beside the picture: for a card that is alone in its row. */
  isWide?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Shown under the title. */
  children?: ReactNode;
}

/** A picture with its title below. */
export function PictureCard({
  ref,
  image,
  title,
  onPress,
  onImageLoaded,
  isWide,
  style,
  children,
}: PictureCardProps) {
  const { themeValueProvider: theme } = useTypedLumetraTheme();
  return (
    <LumetraTouchable
      ref={ref}
      opacity={0.8}
      onPress={onPress}
      style={[styles.card, isWide && styles.wideCard, style]}
    >
      <Image
        source={image || undefined}
        accessibilityLabel=""
        contentPosition="top"
        loading="eager"
        onLoadEnd={onImageLoaded}
        // Picture and caption have their own backgrounds: one of the card would show as a line in its corners.
        style={[
          isWide ? styles.squarePicture : styles.picture,
          { backgroundColor: theme.getColor('superLight20') },
        ]}
      />
      {(!!title || !!children) && (
        <View
          style={[
            styles.caption,
            isWide && styles.wideCaption,
            { backgroundColor: theme.getColor('globalUiOpacityWhite') },
          ]}
        >
          {!!title && (
            <LumetraText
              variant={isWide ? 'body1SemiBold' : 'body2SemiBold'}
              numberOfLines={3}
              limitLargeScaling
            >
              {title}
            </LumetraText>
          )}
          {children}
        </View>
      )}
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    height: CARD_HEIGHT,
    borderRadius: CARD_RADIUS,
    overflow: 'hidden',
  },
  wideCard: { flexDirection: 'row', width: scaleWidth(327), height: CARD_WIDTH },
  picture: { flex: 1 },
  squarePicture: { width: CARD_WIDTH },
  caption: {
    minHeight: scaleWidth(52),
    paddingHorizontal: scaleWidth(12),
    paddingVertical: scaleHeight(6),
    justifyContent: 'center',
    gap: scaleHeight(4),
  },
  wideCaption: { flex: 1, paddingHorizontal: scaleWidth(16), gap: scaleHeight(8) },
});
