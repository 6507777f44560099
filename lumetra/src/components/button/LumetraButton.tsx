import { useState } from 'react';
import { StyleSheet, View, type ColorValue } from 'react-native';

import type { LumetraIcon } from '../../icons';
import { LumetraPressable, LumetraStyleFormatter, type LumetraLayoutProps } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import { BUTTON_RADIUS, ButtonIcon, ButtonSpinner, ButtonTitle, ButtonDisabledOverlay } from './ButtonParts';
import {
  buttonDesigner,
  buttonPaddingHorizontal,
  type LumetraButtonSize,
  type LumetraButtonVariant,
} from './buttonDesigner';

export interface LumetraButtonProps extends LumetraLayoutProps {
  /** The label. Without one the button shows only its icon. */
  title?: string;
  /** A second, smaller line. It also changes the padding and the style of the title. */
  subTitle?: string;
  /** Called for a press while the button is neither loading nor disabled. */
  onPress?: () => void;
  /** Shows a spinner in place of the text; the button keeps its size. */
  loading?: boolean;
  /** Greys the button out and stops presses. */
  disabled?: boolean;
  /** "flex" and "secondary-white" hug their content, the others take the width that they are given. */
  variant?: LumetraButtonVariant;
  /** Height and text style; "regular" by default. */
  size?: LumetraButtonSize;
  /** Drawn in the colour of the title. */
  Icon?: LumetraIcon;
  /** "tail": at the far end of the button. "after-title": right after the title, the pair centred. */
  iconPosition?: 'tail' | 'after-title';
  /** Replaces the variant's colour of title, subtitle, icon and spinner. */
  color?: ColorValue;
  /** Replaces the variant's background. */
  bgColor?: ColorValue;
  /** Replaces the variant's background while pressed. */
  tapColor?: ColorValue;
  /** Line limit of the title. */
  numberOfLines?: number;
  /** Shrinks the title to fit. */
  adjustsFontSizeToFit?: boolean;
  /** Whether the texts follow the system's text size. */
  allowFontScaling?: boolean;
  /** Draws the title without the line height of its style. */
  ignoreLineHeight?: boolean;
  /** The screen-reader label, in place of the title. Required for an icon-only button. */
  accessibilityLabel?: string;
  testID?: string;
}

/**
 * The call to action.
 *
 * @example
 * <LumetraButton title={localize('save')} size="large" loading={isSaving} onPress={save} />
 */
export function LumetraButton({
  title,
  subTitle,
  onPress,
  loading = false,
  disabled = false,
  variant = 'primary',
  size = 'regular',
  Icon,
  iconPosition = 'tail',
  color,
  bgColor,
  tapColor,
  numberOfLines,
  adjustsFontSizeToFit,
  allowFontScaling = true,
  ignoreLineHeight,
  accessibilityLabel,
  testID = 'buttonComponent',
  margin,
  position,
  alignment,
  alignSelf,
}: LumetraButtonProps) {
  const { themeValueProvider } = useLumetraTheme();
  const [isPressed, setIsPressed] = useState(false);
  const design = buttonDesigner(themeValueProvider, variant, size, subTitle);
  const contentColor = color ?? design.titleColor;
  const border = themeValueProvider.getBorderStyle?.('buttonBorderStyle');
  const hasShadow = variant === 'secondary-white' && !disabled;
  const hasTailIcon = !!Icon && iconPosition === 'tail';

  return (
    <LumetraPressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-busy={loading}
      disabled={disabled}
      backgroundColor={bgColor ?? design.backgroundColor}
      tapBackgroundColor={tapColor ?? design.tapBackgroundColor}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      onPress={() => {
        if (!loading && !disabled) onPress?.();
      }}
      style={[
        styles.button,
        border,
        hasShadow &&
          themeValueProvider.getShadow(
            isPressed ? 'buttonSecondaryWhiteTapShadow' : 'buttonSecondaryWhiteDefaultShadow',
          ),
        LumetraStyleFormatter.format({ margin, position, alignment, alignSelf }),
        {
          paddingVertical: design.paddingVertical,
          paddingHorizontal: buttonPaddingHorizontal(size),
          justifyContent: hasTailIcon ? 'space-between' : 'center',
        },
        (variant === 'secondary-white' || variant === 'flex') && styles.hugging,
      ]}
    >
      <ButtonSpinner isVisible={loading} color={color ?? design.loadingIndicatorColor} />
      <View style={styles.titleRow}>
        <ButtonTitle
          title={title}
          subTitle={subTitle}
          color={contentColor}
          variant={design.titleVariant}
          isHidden={loading}
          numberOfLines={numberOfLines}
          adjustsFontSizeToFit={adjustsFontSizeToFit}
          allowFontScaling={allowFontScaling}
          ignoreLineHeight={ignoreLineHeight}
        />
        {iconPosition === 'after-title' && (
          <ButtonIcon Icon={Icon} color={contentColor} gap={scaleWidth(8)} />
        )}
      </View>
      <ButtonDisabledOverlay disabled={disabled} style={border} />
      {hasTailIcon && <ButtonIcon Icon={Icon} color={contentColor} gap={scaleWidth(12)} />}
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', borderRadius: BUTTON_RADIUS },
  titleRow: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  hugging: { alignSelf: 'baseline', paddingHorizontal: scaleWidth(16) },
});
