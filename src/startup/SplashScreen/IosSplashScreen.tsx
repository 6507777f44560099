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

import { announceSplashClosed, schedule, useGlareTime, WORDMARK_DELAY } from './splashExit';
import { SplashLayer, SplashWordmark } from './SplashLayer';
import type { SplashScreenProps } from './SplashScreenProps';

const REVEAL_TIME = 444;
/** Beyond the end of the reveal. */
const AT_REST = 101;
const HOLE = 38;
const CENTRE = {
  x: SCREEN_WIDTH / 2 + (IS_RTL ? -45 : 45) / 2,
  y: SCREEN_HEIGHT / 2 - 10,
};

/** A glare, then the app shows through a hole that grows over the splash. */
export function IosSplashScreen({ isLoaded, children }: SplashScreenProps) {
  const glareTime = useGlareTime();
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
        glareTime,
        () => {
          setPhase('opening');
          // On a slow start its first frame comes late, and would hide an app that was taken for open.
          reveal.set(withTiming(100, { duration: REVEAL_TIME }, () => scheduleOnRN(open)));
        },
      ],
      [glareTime + WORDMARK_DELAY, () => setWordmarkShown(false)],
    );
  }, [isLoaded, glareTime, reveal]);

  // What an animated style has set outlives the style. So these stay, and end at a standstill.
  useEffect(() => {
    if (phase === 'open') reveal.set(AT_REST);
  }, [phase, reveal]);

  // The hole grows while what it shows keeps its size: both are scaled, against each other.
  const holeScale = useDerivedValue(() =>
    reveal.get() === AT_REST ? 1 : interpolate(reveal.get(), [0, 10, 100], [1, 0.8, 70]),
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
      {phase !== 'open' && <SplashLayer isGlaring={isLoaded && glareTime > 0} />}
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
    top: CENTRE.y - HOLE / 2,
    start: (IS_RTL ? SCREEN_WIDTH - CENTRE.x : CENTRE.x) - HOLE / 2,
    width: HOLE,
    height: HOLE,
    borderRadius: HOLE / 2,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
  behindHole: {
    position: 'absolute',
    top: HOLE / 2 - CENTRE.y,
    start: HOLE / 2 - (IS_RTL ? SCREEN_WIDTH - CENTRE.x : CENTRE.x),
    width: SCREEN_WIDTH,
    height: SCREEN_HEIGHT,
    transformOrigin: `${CENTRE.x}px ${CENTRE.y}px`,
  },
});
