import { useState } from 'react';
import { StyleSheet, type ColorValue } from 'react-native';

import {
  LumetraStyleFormatter,
  LumetraText,
  LumetraTouchable,
  type LumetraMargin,
  type LumetraTextProps,
} from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight } from '../../scaling';
import type { LumetraFontVariant, LumetraThemeValueProvider } from '../../theme';
import { ButtonSpinner } from '../button/ButtonParts';

export interface LumetraTextOnlyButtonProps extends Pick<
  LumetraTextProps,
  'allowFontScaling' | 'adjustsFontSizeToFit' | 'limitLargeScaling'
> {
  title?: string;
  /** Called for a press while the button is neither loading nor disabled. */
  onPress?: () => void;
  /** Shows a spinner in place of the title. */
  loading?: boolean;
  /** Ignores presses without changing the appearance. */
  disabled?: boolean;
  /** The theme's "textColor" by default. */
  color?: ColorValue;
  /** Colour of the title while pressed. */
  tapColor?: ColorValue;
  /** Text style of the title. */
  titleVariant?: LumetraFontVariant;
  margin?: LumetraMargin;
}

function titleColor(
  theme: LumetraThemeValueProvider,
  { loading, color, tapColor }: LumetraTextOnlyButtonProps,
  isPressed: boolean,
): ColorValue {
  if (loading) return theme.getColor('transparent');
  if (isPressed) return tapColor ?? theme.getColor('buttonTextOnlyTapBackgroundColor');
  return color ?? theme.getColor('textColor');
}

/** A button without a background, for secondary actions such as cancel, skip or add all. */
export function LumetraTextOnlyButton(props: LumetraTextOnlyButtonProps) {
  const { title, onPress, loading = false, disabled = false, titleVariant = 'ctaTextOnly', margin } = props;
  const { themeValueProvider } = useLumetraTheme();
  const [isPressed, setIsPressed] = useState(false);

  return (
    <LumetraTouchable
      opacity={1}
      accessibilityRole="button"
      aria-busy={loading}
      disabled={disabled}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      onPress={() => {
        if (!loading) onPress?.();
      }}
      style={[styles.button, LumetraStyleFormatter.formatMargin(margin)]}
    >
      <LumetraText
        variant={titleVariant}
        color={titleColor(themeValueProvider, props, isPressed)}
        alignSelf="center"
        textAlign="center"
        allowFontScaling={props.allowFontScaling}
        adjustsFontSizeToFit={props.adjustsFontSizeToFit}
        limitLargeScaling={props.limitLargeScaling}
      >
        {title}
      </LumetraText>
      <ButtonSpinner isVisible={loading} color={props.color ?? themeValueProvider.getColor('textColor')} />
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({ button: { paddingVertical: scaleHeight(12) } });
