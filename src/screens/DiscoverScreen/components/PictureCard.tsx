import { LumetraColorEditor, LumetraText, LumetraTouchable, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { Image } from 'expo-image';
import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

export const CARD_WIDTH = scaleWidth(156);
export const CARD_HEIGHT = scaleWidth(208);
export const CARD_GAP = scaleWidth(16);
export const CARD_RADIUS = scaleWidth(12);
/** High enough for a title to be read over any picture. */
const FOOTER_OPACITY = 0.88;

interface PictureCardProps {
  ref?: Ref<View>;
  image?: string | null;
  title?: string | null;
  onPress: () => void;
  /** Loading has ended, with or without success. */
  onImageLoaded?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Shown under the title. */
  children?: ReactNode;
}

/** A picture with its title across the bottom. */
export function PictureCard({
  ref,
  image,
  title,
  onPress,
  onImageLoaded,
  style,
  children,
}: PictureCardProps) {
  const { themeValueProvider: theme } = useTypedLumetraTheme();
  const footerColor = LumetraColorEditor.setOpacityForRgba(
    theme.getColor('globalUiOpacityWhite'),
    FOOTER_OPACITY,
  );
  return (
    <LumetraTouchable
      ref={ref}
      opacity={0.8}
      onPress={onPress}
      style={[styles.card, { backgroundColor: theme.getColor('superLight20') }, style]}
    >
      <Image
        source={image || undefined}
        accessibilityLabel=""
        contentPosition="top"
        loading="eager"
        onLoadEnd={onImageLoaded}
        style={StyleSheet.absoluteFill}
      />
      {(!!title || !!children) && (
        <View style={[styles.footer, { backgroundColor: footerColor }]}>
          {!!title && (
            <LumetraText variant="body2SemiBold" numberOfLines={3} limitLargeScaling>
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
    justifyContent: 'flex-end',
  },
  footer: {
    minHeight: scaleWidth(52),
    // Leaves no line of the picture at the edge when lengths are rounded.
    marginBottom: -1,
    paddingHorizontal: scaleWidth(12),
    paddingVertical: scaleHeight(6),
    justifyContent: 'center',
  },
});
