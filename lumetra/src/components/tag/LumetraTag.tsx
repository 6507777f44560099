import { StyleSheet, View, type ColorValue, type TextStyle } from 'react-native';

import type { LumetraIcon } from '../../icons';
import { LumetraStyleFormatter, LumetraText, type LumetraLayoutProps } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import type { IconSize, LumetraFontVariant, LumetraThemeValueProvider } from '../../theme';

export interface LumetraTagProps extends Omit<LumetraLayoutProps, 'bgColor'> {
  text?: string;
  /** Surface of a filled tag; border and content of an outlined one. */
  color: ColorValue;
  /** "filled" by default. */
  variant?: 'filled' | 'outline';
  /** "narrow" by default. */
  size?: 'narrow' | 'regular' | 'medium' | 'large';
  /** Content of a filled tag; the theme's "tagFilledDefaultContentColor" by default. */
  filledContentColor?: ColorValue;
  /** Surface of an outlined tag; the theme's "tagOutlineBackgroundColor" by default. */
  outlineBackgroundColor?: ColorValue;
  /** Drawn before the text, except in a narrow tag. */
  Icon?: LumetraIcon;
  /** "full" rounds the ends. */
  borderRoundness?: 'default' | 'full';
  textAlign?: TextStyle['textAlign'];
}

interface TagSize {
  paddingX: number;
  paddingY: number;
  radius: number;
  text: LumetraFontVariant;
  icon?: { size: IconSize; gap: number };
}

const SIZES: Record<NonNullable<LumetraTagProps['size']>, TagSize> = {
  narrow: { paddingX: 4, paddingY: 2, radius: 4, text: 'captionMiniBold' },
  regular: { paddingX: 8, paddingY: 4, radius: 6, text: 'captionMiniBold', icon: { size: 'small', gap: 4 } },
  medium: { paddingX: 8, paddingY: 4, radius: 6, text: 'overlineBold', icon: { size: 'small', gap: 4 } },
  large: { paddingX: 16, paddingY: 4, radius: 6, text: 'body1SemiBold', icon: { size: 'medium', gap: 8 } },
};
const FULL_RADIUS = 1000;

function designer(theme: LumetraThemeValueProvider, props: LumetraTagProps) {
  const { color, variant = 'filled', filledContentColor, outlineBackgroundColor } = props;
  return variant === 'filled'
    ? {
        border: color,
        surface: color,
        content: filledContentColor ?? theme.getColor('tagFilledDefaultContentColor'),
      }
    : {
        border: color,
        surface: outlineBackgroundColor ?? theme.getColor('tagOutlineBackgroundColor'),
        content: color,
      };
}

/** A small label with its own background. */
export function LumetraTag(props: LumetraTagProps) {
  const { text, size = 'narrow', Icon, borderRoundness = 'default', textAlign } = props;
  const { themeValueProvider } = useLumetraTheme();
  const colors = designer(themeValueProvider, props);
  const { paddingX, paddingY, radius, text: textVariant, icon } = SIZES[size];
  const { margin, alignment, position, alignSelf = 'baseline' } = props;

  return (
    <View
      style={[
        styles.tag,
        {
          paddingHorizontal: scaleWidth(paddingX),
          paddingVertical: scaleHeight(paddingY),
          borderRadius: scaleWidth(borderRoundness === 'full' ? FULL_RADIUS : radius),
        },
        LumetraStyleFormatter.format({ margin, alignment, position, alignSelf }),
        { borderColor: colors.border, backgroundColor: colors.surface },
      ]}
    >
      {Icon && icon && (
        <View style={[styles.icon, { marginEnd: scaleWidth(icon.gap) }]}>
          <Icon size={icon.size} color={colors.content as string} />
        </View>
      )}
      <LumetraText variant={textVariant} color={colors.content} alignSelf="center" textAlign={textAlign}>
        {text}
      </LumetraText>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: { flexDirection: 'row', alignItems: 'center', borderWidth: scaleWidth(1) },
  // The icon never makes the tag taller.
  icon: { marginVertical: scaleHeight(-4) },
});
