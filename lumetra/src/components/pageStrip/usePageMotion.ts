import {
  Easing,
  ReduceMotion,
  useReducedMotion,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

/** The position of a strip of pages. */
export interface PageMotion {
  /** Index of the page in view; between two whole numbers while the strip moves. */
  position: SharedValue<number>;
  opacity: SharedValue<number>;
}

/** Animates a strip from page to page. With reduced motion the next page fades in. */
export function usePageMotion(firstPage: number) {
  const isMotionReduced = useReducedMotion();
  const position = useSharedValue(firstPage);
  const opacity = useSharedValue(1);

  const animateTo = (page: number, duration: number, onEnd: (isFinished?: boolean) => void) => {
    'worklet';
    const timing = { duration, easing: Easing.out(Easing.cubic), reduceMotion: ReduceMotion.Never };
    if (isMotionReduced) {
      // A page that is already dragged mostly into view starts nearly opaque.
      opacity.set(1 - Math.min(1, Math.abs(page - position.get())));
      position.set(page);
      opacity.set(withTiming(1, timing, onEnd));
    } else {
      position.set(withTiming(page, timing, onEnd));
    }
  };

  return { position, opacity, animateTo };
}
