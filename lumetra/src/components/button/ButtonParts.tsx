import { ActivityIndicator, StyleSheet, View, type ColorValue, type ViewStyle } from 'react-native';

import type { LumetraIcon } from '../../icons';
import { LumetraText } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import type { LumetraFontVariant } from '../../theme';

export const BUTTON_RADIUS = scaleWidth(12);

interface ButtonTitleProps {
  title?: string;
  subTitle?: string;
  color: ColorValue;
  variant: LumetraFontVariant;
  /** Makes the text transparent while the spinner shows, so that the button keeps its size. */
  isHidden: boolean;
  numberOfLines?: number;
  adjustsFontSizeToFit?: boolean;
  allowFontScaling?: boolean;
  ignoreLineHeight?: boolean;
}

export function ButtonTitle({ title, subTitle, isHidden, allowFontScaling, ...text }: ButtonTitleProps) {
  const { themeValueProvider } = useLumetraTheme();
  if (!title) return null;

  const centred = { alignSelf: 'center', textAlign: 'center', flexShrink: 1, allowFontScaling } as const;
  const color = isHidden ? themeValueProvider.getColor('transparent') : text.color;
  const titleText = (
    <LumetraText {...text} {...centred} color={color}>
      {title}
    </LumetraText>
  );
  if (!subTitle) return titleText;
  return (
    <View style={styles.column}>
      {titleText}
      <LumetraText {...centred} variant="footnote1Regular" color={color}>
        {subTitle}
      </LumetraText>
    </View>
  );
}

interface ButtonIconProps {
  Icon?: LumetraIcon;
  color: ColorValue;
  /** Space between the title and the icon. */
  gap: number;
}

export function ButtonIcon({ Icon, color, gap }: ButtonIconProps) {
  if (!Icon) return null;
  return (
    <View testID="buttonIcon" style={{ marginStart: gap }}>
      <Icon size="medium" color={color as string} />
    </View>
  );
}

/** The overlay that greys out a disabled button. */
export function ButtonDisabledOverlay({ disabled, style }: { disabled: boolean; style?: ViewStyle }) {
  const { themeValueProvider } = useLumetraTheme();
  const backgroundColor = themeValueProvider.getColor(disabled ? 'buttonDisabledLayerColor' : 'transparent');
  return <View testID="disabledLayer" style={[styles.disabledOverlay, style, { backgroundColor }]} />;
}

/** Hidden from screen readers because the button sets `aria-busy`. */
export function ButtonSpinner({ isVisible, color }: { isVisible: boolean; color: ColorValue }) {
  return (
    isVisible && <ActivityIndicator aria-hidden size="small" color={color} style={StyleSheet.absoluteFill} />
  );
}

const styles = StyleSheet.create({
  column: { flexShrink: 1 },
  disabledOverlay: { ...StyleSheet.absoluteFill, borderRadius: BUTTON_RADIUS, pointerEvents: 'none' },
});
