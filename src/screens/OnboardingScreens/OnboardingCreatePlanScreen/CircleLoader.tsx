import { LumetraText, scaleWidth } from '@orlenta/lumetra';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';
import { Circle, Path, Svg } from 'react-native-svg';

import { useTypedLumetraTheme } from '#/hooks';
import { useSpinStyle } from '#/hooks/useSpinStyle';

const DEFAULT_SIZE = scaleWidth(16);

interface CircleLoaderIconProps {
  size?: number;
  animatedStyle: AnimatedStyle<ViewStyle>;
}

/** A pale ring with an opaque quarter arc. */
export function CircleLoaderIcon({ size = DEFAULT_SIZE, animatedStyle }: CircleLoaderIconProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const stroke = {
    stroke: themeValueProvider.getColor('primaryColor'),
    strokeWidth: 2,
    strokeLinecap: 'round',
    fill: 'none',
  } as const;

  return (
    <Animated.View style={animatedStyle}>
      <Svg width={size} height={size} viewBox="0 0 32 32">
        <Circle cx={16} cy={16} r={15} opacity={0.4} {...stroke} />
        <Path d="M16 1a15 15 0 0 1 15 15" {...stroke} />
      </Svg>
    </Animated.View>
  );
}

interface CircleLoaderProps {
  /** Nothing is rendered while this is false. */
  active?: boolean;
  text?: string;
}

/** A spinner with an optional label. */
export function CircleLoader({ active = true, text }: CircleLoaderProps) {
  const rotation = useSpinStyle(active);

  if (!active) return null;
  return (
    <View style={styles.row}>
      <CircleLoaderIcon animatedStyle={rotation} />
      {!!text && <LumetraText variant="body1Regular">{text}</LumetraText>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
});
