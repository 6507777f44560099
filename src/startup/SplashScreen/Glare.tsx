import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@orlenta/lumetra';
import Animated, { css } from 'react-native-reanimated';

export const GLARE_TIME = 1500;

const LEAN = { rotate: '20deg' };
const LENGTH = SCREEN_HEIGHT * 1.4;
const WAY = SCREEN_WIDTH * 1.2;

const sweep = {
  from: { transform: [{ translateX: -WAY }, LEAN] },
  to: { transform: [{ translateX: WAY }, LEAN] },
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
    height: LENGTH,
    backgroundColor: 'rgba(255, 255, 255, 0.5)',
    transform: [{ translateX: -WAY }, LEAN],
    animationName: sweep,
    animationDuration: GLARE_TIME,
    animationTimingFunction: 'ease-in-out',
  },
  wide: { width: SCREEN_WIDTH * 0.3 },
  narrow: { width: SCREEN_WIDTH * 0.08, marginStart: SCREEN_WIDTH * 0.5 },
});
