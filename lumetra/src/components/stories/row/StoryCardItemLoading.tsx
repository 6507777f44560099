import { useEffect, useId } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { Defs, LinearGradient, Path, Stop, Svg, type SvgProps } from 'react-native-svg';

import { useLumetraTheme } from '../../../provider';

/** From the top centre, 72 degrees clockwise. */
const ARC = 'M24 .75A23.25 23.25 0 0 1 46.1 16.8';

/** An arc that runs around the edge of its parent. */
export function StoryCardItemLoading({ turnMs, ...drawing }: SvgProps & { turnMs: number }) {
  const { themeValueProvider } = useLumetraTheme();
  const id = useId();
  const angle = useSharedValue(0);
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.get()}deg` }] }));

  useEffect(() => {
    angle.set(withRepeat(withTiming(360, { duration: turnMs, easing: Easing.linear }), -1));
    return () => cancelAnimation(angle);
  }, [angle, turnMs]);

  return (
    <Animated.View style={[StyleSheet.absoluteFill, turned]}>
      <Svg aria-hidden width="100%" height="100%" viewBox="0 0 48 48" fill="none" {...drawing}>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
            <Stop offset={0} stopColor={themeValueProvider.getColor('storyCardItemLoadingStartColor')} />
            <Stop offset={1} stopColor={themeValueProvider.getColor('storyCardItemLoadingEndColor')} />
          </LinearGradient>
        </Defs>
        <Path d={ARC} stroke={`url(#${id})`} strokeWidth={1.5} strokeLinecap="round" />
      </Svg>
    </Animated.View>
  );
}
