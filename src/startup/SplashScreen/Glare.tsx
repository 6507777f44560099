import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@orlenta/lumetra';
import Animated, { css } from 'react-native-reanimated';

export const GLARE_DURATION_MS = 1500;

const ROTATION = { rotate: '20deg' };
const BAND_LENGTH = SCREEN_HEIGHT * 1.4;
const SWEEP_DISTANCE = SCREEN_WIDTH * 1.2;

const sweep = {
  from: { transform: [{ translateX: -SWEEP_DISTANCE }, ROTATION] },
  to: { transform: [{ translateX: SWEEP_DISTANCE }, ROTATION] },
};

/** Two bands of light that sweep over the screen once. */
export const Glare = () => (
  <>
    <Animated.View style={[styles.band, styles.wide]} />
    <Animated.View style={[styles.band, styles.narrow]} />
  </>
);

const styles = css.create({
  band: {
    position: 'absolute',
    height: BAND_LENGTH,
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
    transform: [{ translateX: -SWEEP_DISTANCE }, ROTATION],
    animationName: sweep,
    animationDuration: GLARE_DURATION_MS,
    animationTimingFunction: 'ease-in-out',
  },
  wide: { width: SCREEN_WIDTH * 0.3 },
  narrow: { width: SCREEN_WIDTH * 0.08, marginStart: SCREEN_WIDTH * 0.5 },
});
