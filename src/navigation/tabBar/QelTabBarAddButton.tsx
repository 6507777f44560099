import { scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { useEffect, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Path, Svg } from 'react-native-svg';

import { useTypedLumetraTheme } from '#/hooks';

const ROTATION_DURATION_MS = 500;

/** Raises the button above the tab bar; further on short screens, so that it clears the bottom edge. */
export const ADD_BUTTON_TOP_MARGIN = Math.min(scaleHeight(-16), scaleHeight(60) - scaleWidth(68));

const COLORS = {
  disabled: {
    ringBorder: 'globalUiCoolGray50',
    ring: 'globalUiCoolGray25',
    disc: 'habitActionDisable',
  },
  pressed: { ringBorder: 'globalUiCoolGray100', ring: 'globalUiCoolGray25', disc: 'habitActionTap' },
  rest: {
    ringBorder: 'globalUiCoolGray100',
    ring: 'globalUiOpacityWhite',
    disc: 'globalBrandVeloraBlue',
  },
} as const;

interface QelTabBarAddButtonProps {
  onPress: () => void;
  /** The accessibility label. */
  label: string;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Turns the plus into a cross. */
  rotateOnMount?: boolean;
}

/** The round button over the middle of the tab bar. */
export function QelTabBarAddButton({
  onPress,
  label,
  style,
  disabled = false,
  rotateOnMount = false,
}: QelTabBarAddButtonProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const [isPressed, setIsPressed] = useState(false);
  const rotation = useSharedValue(0);

  useEffect(() => {
    if (rotateOnMount) rotation.set(withTiming(45, { duration: ROTATION_DURATION_MS }));
  }, [rotateOnMount, rotation]);

  const rotated = useAnimatedStyle(() => ({ transform: [{ rotate: `${rotation.get()}deg` }] }));
  const colors = COLORS[disabled ? 'disabled' : isPressed ? 'pressed' : 'rest'];

  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      onPress={onPress}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      style={[
        styles.ring,
        {
          borderColor: themeValueProvider.getColor(colors.ringBorder),
          backgroundColor: themeValueProvider.getColor(colors.ring),
        },
        style,
      ]}
    >
      <Animated.View
        style={[
          styles.disc,
          {
            borderColor: themeValueProvider.getColor('globalUiOpacityWhite025'),
            backgroundColor: themeValueProvider.getColor(colors.disc),
          },
          rotated,
        ]}
      >
        <Plus color={themeValueProvider.getColor('white')} />
      </Animated.View>
    </Pressable>
  );
}

const Plus = ({ color }: { color: string }) => (
  <View style={styles.plus}>
    <Svg width="100%" height="100%" viewBox="0 0 29 28">
      <Path d="M14.5 1.5v25M2 14h25" stroke={color} strokeWidth={3} strokeLinecap="round" />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  ring: {
    width: scaleWidth(64),
    height: scaleWidth(64),
    marginTop: ADD_BUTTON_TOP_MARGIN,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scaleWidth(1),
    borderRadius: scaleWidth(45),
    boxShadow: '0 6px 16px rgba(36, 46, 66, 0.08)',
  },
  disc: {
    width: scaleWidth(58),
    height: scaleWidth(58),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scaleWidth(3),
    borderRadius: scaleWidth(58),
  },
  plus: { width: scaleWidth(29), height: scaleWidth(28) },
});
