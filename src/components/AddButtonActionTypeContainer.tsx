import { LumetraText, LumetraTouchable, scaleWidth } from '@orlenta/lumetra';
import { Image as BackgroundImage } from '@orlenta/platform';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';

import { AddHabitButtonIllustration } from '#/assets/illustrations/AppIllustrations';
import { pictures } from '#/assets/pictures';
import { IS_RTL } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';

interface AddButtonActionTypeContainerProps {
  title: string;
  description: string;
  onPress: () => void;
  /** Greys the card out. */
  disabled?: boolean;
  background?: 'purpleBackground' | 'yellowBackground';
  Image?: ComponentType<SvgProps>;
  /** The card's rotation, for example "4deg". */
  rotate?: string;
  /** The rotation of the texts relative to the card. */
  textContainerRotate?: string;
}

/** White is too faint on the yellow card. */
const TEXT_COLORS = {
  purpleBackground: 'globalUiOpacityWhite',
  yellowBackground: 'globalUiCoolGray700',
} as const;

/** A tilted picture card that works as a button. */
export function AddButtonActionTypeContainer({
  title,
  description,
  onPress,
  disabled = false,
  background = 'purpleBackground',
  Image = AddHabitButtonIllustration,
  rotate = IS_RTL ? '4deg' : '-4deg',
  textContainerRotate = '0deg',
}: AddButtonActionTypeContainerProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const textColor = themeValueProvider.getColor(disabled ? 'globalUiCoolGray200' : TEXT_COLORS[background]);

  return (
    <LumetraTouchable
      opacity={0.8}
      disabled={disabled}
      onPress={disabled ? undefined : onPress}
      style={[styles.card, { transform: [{ rotate }] }, disabled && styles.disabled]}
    >
      <View style={styles.picture}>
        <BackgroundImage
          accessibilityLabel=""
          source={pictures[disabled ? 'grayBackground' : background]}
          style={[StyleSheet.absoluteFill, IS_RTL && styles.mirrored]}
        />
        <View>
          <Image />
        </View>
        <View style={[styles.texts, { transform: [{ rotate: textContainerRotate }] }]}>
          <LumetraText
            variant="body2SemiBold"
            color={textColor}
            textAlign="center"
            alignSelf="center"
            numberOfLines={1}
            adjustsFontSizeToFit
          >
            {title}
          </LumetraText>
          <LumetraText
            variant="footnote2Regular"
            color={textColor}
            textAlign="center"
            alignSelf="center"
            numberOfLines={2}
            adjustsFontSizeToFit
          >
            {description}
          </LumetraText>
        </View>
      </View>
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: scaleWidth(22),
    boxShadow: '0 8px 20px rgba(36, 46, 66, 0.18)',
  },
  disabled: { opacity: 0.5 },
  picture: {
    width: scaleWidth(145),
    height: scaleWidth(142),
    alignItems: 'center',
    justifyContent: 'center',
  },
  mirrored: { transform: [{ scaleX: -1 }] },
  texts: { maxWidth: '100%', paddingHorizontal: scaleWidth(14) },
});
