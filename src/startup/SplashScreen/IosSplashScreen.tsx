import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@orlenta/lumetra';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { IS_RTL } from '#/constants/AppConstantsIndex';

import { announceSplashClosed, schedule, useGlareDurationMs, WORDMARK_DELAY_MS } from './splashExit';
import { SplashLayer, SplashWordmark } from './SplashLayer';
import type { SplashScreenProps } from './SplashScreenProps';

const REVEAL_DURATION_MS = 444;
/** A value past the end of the reveal (100), at which the transforms are reset. */
const REVEAL_FINISHED = 101;
const HOLE_DIAMETER = 38;
const CENTRE = {
  x: SCREEN_WIDTH / 2 + (IS_RTL ? -45 : 45) / 2,
  y: SCREEN_HEIGHT / 2 - 10,
};

/** A glare, then the app shows through a hole that grows over the splash. */
export function IosSplashScreen({ isLoaded, children }: SplashScreenProps) {
  const glareDurationMs = useGlareDurationMs();
  const [phase, setPhase] = useState<'covered' | 'opening' | 'open'>('covered');
  const [wordmarkShown, setWordmarkShown] = useState(true);
  const reveal = useSharedValue(0);

  useEffect(() => {
    if (!isLoaded) return;
    const open = () => {
      setPhase('open');
      announceSplashClosed();
    };
    return schedule(
      [
        glareDurationMs,
        () => {
          setPhase('opening');
          // Uses the completion callback, because on a slow start a timer could fire before the first frame.
          reveal.set(withTiming(100, { duration: REVEAL_DURATION_MS }, () => scheduleOnRN(open)));
        },
      ],
      [glareDurationMs + WORDMARK_DELAY_MS, () => setWordmarkShown(false)],
    );
  }, [isLoaded, glareDurationMs, reveal]);

  // Removing an animated style does not undo it, so the styles stay and are set to neutral values.
  useEffect(() => {
    if (phase === 'open') reveal.set(REVEAL_FINISHED);
  }, [phase, reveal]);

  // The content is scaled by the inverse of the hole's scale, so that it keeps its size.
  const holeScale = useDerivedValue(() =>
    reveal.get() === REVEAL_FINISHED ? 1 : interpolate(reveal.get(), [0, 10, 100], [1, 0.8, 70]),
  );
  const holeStyle = useAnimatedStyle(() => ({ transform: [{ scale: holeScale.get() }] }));
  const behindHoleStyle = useAnimatedStyle(() => ({ transform: [{ scale: 1 / holeScale.get() }] }));
  const contentStyle = useAnimatedStyle(() => ({
    opacity: interpolate(reveal.get(), [0, 15, 30, 100], [0, 0, 1, 1], 'clamp'),
    transform: [{ scale: interpolate(reveal.get(), [0, 7, 100], [1.1, 1.03, 1], 'clamp') }],
  }));
  const isOpening = phase === 'opening';

  return (
    <View style={styles.fill}>
      {phase !== 'open' && <SplashLayer isGlaring={isLoaded && glareDurationMs > 0} />}
      <Animated.View
        style={[
          isOpening ? styles.hole : StyleSheet.absoluteFill,
          holeStyle,
          phase === 'covered' && styles.hidden,
        ]}
      >
        <Animated.View style={[isOpening ? styles.behindHole : StyleSheet.absoluteFill, behindHoleStyle]}>
          <Animated.View style={[StyleSheet.absoluteFill, contentStyle]}>{children}</Animated.View>
        </Animated.View>
      </Animated.View>
      {wordmarkShown && <SplashWordmark />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { opacity: 0 },
  hole: {
    position: 'absolute',
    top: CENTRE.y - HOLE_DIAMETER / 2,
    start: (IS_RTL ? SCREEN_WIDTH - CENTRE.x : CENTRE.x) - HOLE_DIAMETER / 2,
    width: HOLE_DIAMETER,
    height: HOLE_DIAMETER,
    borderRadius: HOLE_DIAMETER / 2,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
  behindHole: {
    position: 'absolute',
    top: HOLE_DIAMETER / 2 - CENTRE.y,
    start: HOLE_DIAMETER / 2 - (IS_RTL ? SCREEN_WIDTH - CENTRE.x : CENTRE.x),
    width: SCREEN_WIDTH,
    height: SCREEN_HEIGHT,
    transformOrigin: `${CENTRE.x}px ${CENTRE.y}px`,
  },
});
