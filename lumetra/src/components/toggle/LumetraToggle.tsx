import { isRightToLeft } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { LumetraStyleFormatter, type LumetraLayoutProps } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';

export interface LumetraToggleProps extends Pick<LumetraLayoutProps, 'margin' | 'position' | 'alignment'> {
  /** On or off. */
  isActive?: boolean;
  /** Only removes the shadow. The parent handles presses. */
  disabled?: boolean;
}

const TRAVEL = scaleWidth(isRightToLeft ? -15 : 15);
const slide = {
  transitionProperty: 'transform',
  transitionDuration: 150,
  transitionTimingFunction: 'ease-in',
} as const;

function designer(theme: LumetraThemeValueProvider, isActive: boolean, disabled: boolean) {
  return {
    track: theme.getColor(isActive ? 'toggleActiveBackgroundColor' : 'toggleInactiveBackgroundColor'),
    thumb: theme.getColor('toggleThumbColor'),
    shadow: isActive && !disabled ? theme.getShadow('toggleActiveShadow') : undefined,
  };
}

/**
 * A display-only switch. It does not handle presses.
 *
 * @example
 * <LumetraSelectionListItem type="toggle" label={localize('reminders')} isSelected={isOn} onPress={flip} />
 */
export function LumetraToggle({ isActive = false, disabled = false, ...placement }: LumetraToggleProps) {
  const { themeValueProvider } = useLumetraTheme();
  const look = designer(themeValueProvider, isActive, disabled);
  return (
    <View
      testID="toggleContainer"
      accessibilityLabel="toggle-container"
      // Hidden from screen readers because the parent control has the label and the state.
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[
        styles.track,
        { backgroundColor: look.track },
        look.shadow,
        LumetraStyleFormatter.formatMargin(placement.margin),
        LumetraStyleFormatter.formatAlignment(placement.alignment),
        LumetraStyleFormatter.formatPosition(placement.position),
      ]}
    >
      <Animated.View
        testID="toggleThumb"
        style={[
          styles.thumb,
          { backgroundColor: look.thumb },
          slide,
          { transform: [{ translateX: isActive ? TRAVEL : 0 }] },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    width: scaleWidth(43),
    height: scaleWidth(28),
    borderRadius: scaleWidth(14),
    paddingHorizontal: scaleWidth(4),
    justifyContent: 'center',
  },
  thumb: {
    width: scaleWidth(20),
    height: scaleWidth(20),
    borderRadius: scaleWidth(10),
  },
});
