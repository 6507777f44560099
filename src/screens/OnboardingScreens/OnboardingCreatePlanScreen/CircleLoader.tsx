import { scaleWidth } from '@orlenta/lumetra';
import { useEffect } from 'react';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { Circle, Path, Svg } from 'react-native-svg';

import { useTypedLumetraTheme } from '#/hooks';

const SIZE = scaleWidth(16);
const TURN_TIME = 900;

/** A ring with a brighter quarter that runs round, quick at first and then slower. */
export function CircleLoader() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const turn = useSharedValue(0);

  useEffect(() => {
    turn.set(withRepeat(withTiming(1, { duration: TURN_TIME, easing: Easing.linear }), -1));
  }, [turn]);

  const turnStyle = useAnimatedStyle(() => ({
    transform: [{ rotate: `${interpolate(turn.get(), [0, 0.4, 1], [0, 240, 360])}deg` }],
  }));
  const stroke = {
    stroke: themeValueProvider.getColor('primaryColor'),
    strokeWidth: 2,
    strokeLinecap: 'round',
    fill: 'none',
  } as const;
  return (
    <Animated.View style={turnStyle}>
      <Svg width={SIZE} height={SIZE} viewBox="0 0 32 32">
        <Circle cx={16} cy={16} r={15} opacity={0.4} {...stroke} />
        <Path d="M16 1a15 15 0 0 1 15 15" {...stroke} />
      </Svg>
    </Animated.View>
  );
}
