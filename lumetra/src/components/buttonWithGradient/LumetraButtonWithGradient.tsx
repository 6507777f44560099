import { StyleSheet, View, type ColorValue } from 'react-native';

import { LumetraPressable, LumetraStyleFormatter } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import type { LumetraButtonProps } from '../button';
import {
  BUTTON_RADIUS,
  ButtonIcon,
  ButtonSpinner,
  ButtonTitle,
  ButtonDisabledOverlay,
} from '../button/ButtonParts';
import { buttonDesigner, buttonPaddingHorizontal } from '../button/buttonDesigner';
import { GradientFill } from '../gradientFill';

export interface LumetraButtonWithGradientProps extends Omit<
  LumetraButtonProps,
  'variant' | 'iconPosition' | 'bgColor' | 'tapColor' | 'ignoreLineHeight'
> {
  /** Colours of the surface, from its top left to its bottom right corner. */
  gradientColors: readonly ColorValue[];
}

/** A primary button on a gradient. A margin widens its touch area. */
export function LumetraButtonWithGradient({
  title,
  subTitle,
  onPress,
  loading = false,
  disabled = false,
  size = 'regular',
  Icon,
  color,
  gradientColors,
  numberOfLines,
  adjustsFontSizeToFit,
  allowFontScaling = true,
  accessibilityLabel,
  testID = 'buttonComponent',
  margin,
  position,
  alignment,
  alignSelf,
}: LumetraButtonWithGradientProps) {
  const { themeValueProvider } = useLumetraTheme();
  const design = buttonDesigner(themeValueProvider, 'primary', size, subTitle);
  const contentColor = color ?? design.titleColor;

  return (
    <LumetraPressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-busy={loading}
      disabled={disabled}
      onPress={() => {
        if (!loading && !disabled) onPress?.();
      }}
    >
      {({ pressed }) => (
        <View
          style={[
            styles.surface,
            LumetraStyleFormatter.format({ margin, position, alignment, alignSelf }),
            {
              paddingVertical: design.paddingVertical,
              paddingHorizontal: buttonPaddingHorizontal(size),
              justifyContent: Icon ? 'space-between' : 'center',
              opacity: pressed ? 0.9 : 1,
            },
          ]}
        >
          <GradientFill colors={gradientColors} />
          <ButtonSpinner isVisible={loading} color={color ?? design.loadingIndicatorColor} />
          <ButtonTitle
            title={title}
            subTitle={subTitle}
            color={contentColor}
            variant={design.titleVariant}
            isHidden={loading}
            numberOfLines={numberOfLines}
            adjustsFontSizeToFit={adjustsFontSizeToFit}
            allowFontScaling={allowFontScaling}
          />
          <ButtonDisabledOverlay disabled={disabled} />
          <ButtonIcon Icon={Icon} color={contentColor} gap={scaleWidth(12)} />
        </View>
      )}
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({
  surface: { flexDirection: 'row', alignItems: 'center', borderRadius: BUTTON_RADIUS, overflow: 'hidden' },
});
