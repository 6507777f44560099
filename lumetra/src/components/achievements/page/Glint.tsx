import { useEffect, useId } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedProps,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { Defs, G, Image, LinearGradient, Mask, Rect, Stop, Svg } from 'react-native-svg';

const SWEEP_MS = 1300;
const REST_MS = 700;
const BAND_WIDTH = 150;
/** The band starts and ends this far from the middle of the canvas, where none of it shows. */
const SWEEP_DISTANCE = 390;
/** From the upper right to the lower left. */
const DIRECTION_DEGREES = 141;

const AnimatedRect = Animated.createAnimatedComponent(Rect);

/** A repeating highlight that sweeps across the opaque parts of an image. It fills its parent. */
export function Glint({ imageUrl }: { imageUrl: string }) {
  const id = useId();
  const position = useSharedValue(-SWEEP_DISTANCE);
  const band = useAnimatedProps(() => ({ x: position.get() - BAND_WIDTH / 2 }));

  useEffect(() => {
    const sweep = withTiming(SWEEP_DISTANCE, {
      duration: SWEEP_MS,
      easing: Easing.bezier(0.167, 0, 0.833, 1),
    });
    position.set(
      withRepeat(withSequence(sweep, withDelay(REST_MS, withTiming(-SWEEP_DISTANCE, { duration: 0 }))), -1),
    );
    return () => cancelAnimation(position);
  }, [position]);

  return (
    <Svg aria-hidden width="100%" height="100%" viewBox="0 0 480 320" style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id={`${id}Light`} x1="0" y1="0" x2="1" y2="0">
          {[0, 0.75, 0].map((opacity, index) => (
            <Stop key={index} offset={index / 2} stopColor="white" stopOpacity={opacity} />
          ))}
        </LinearGradient>
        <Mask id={id} maskUnits="userSpaceOnUse" style={{ maskType: 'alpha' }}>
          <Image href={{ uri: imageUrl }} width={480} height={320} />
        </Mask>
      </Defs>
      <G mask={`url(#${id})`}>
        <G transform={`translate(240 160) rotate(${DIRECTION_DEGREES})`}>
          <AnimatedRect
            animatedProps={band}
            y={-SWEEP_DISTANCE}
            width={BAND_WIDTH}
            height={2 * SWEEP_DISTANCE}
            fill={`url(#${id}Light)`}
          />
        </G>
      </G>
    </Svg>
  );
}
