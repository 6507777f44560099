import { scaleWidth } from '@orlenta/lumetra';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import type { BreathingPhase } from './breathingPhases';

/** The scale of the circle at full breath. */
const MOIRES_SCALE_RATIO = 2.4795918367;

/** From the outside in. */
const DISCS = [
  { width: 392, color: '#D2EFFD' },
  { width: 279.05, color: '#BAE7FC' },
  { width: 179.45, color: '#A4DFFB' },
].map(({ width, color }) => ({
  width: scaleWidth(width),
  height: scaleWidth(width),
  borderRadius: scaleWidth(width / 2),
  backgroundColor: color,
}));

interface MoiresProps {
  /** None before the exercise has begun. */
  phase?: BreathingPhase;
  secondsLeft: number;
}

/** The circle that grows and shrinks with the breath. It is the guide, so it also moves with reduced motion. */
export function Moires({ phase, secondsLeft }: MoiresProps) {
  const breathingProgress = useSharedValue(0);

  const follow = useEffectEvent(() => {
    const timing = { duration: secondsLeft * 1000, reduceMotion: ReduceMotion.Never };
    if (phase === 'hold') breathingProgress.set(1);
    else breathingProgress.set(phase ? withTiming(phase === 'breath-in' ? 1 : 0, timing) : 0);
  });
  useEffect(() => follow(), [phase]);

  const breathStyle = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(breathingProgress.get(), [0, 1], [1, MOIRES_SCALE_RATIO], 'clamp') }],
  }));
  return (
    <Animated.View style={[styles.circle, breathStyle]}>
      {DISCS.map((disc) => (
        <View key={disc.width} style={[styles.disc, disc]} />
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  circle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  disc: { position: 'absolute' },
});
