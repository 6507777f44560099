import {
  Children,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { LumetraPubSub } from '../../../bus';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '../../../scaling';
import { useDragSurface } from '../../drag/useDragSurface';
import { StoriesFinishedPubSubData, StorySwipedDownPubSubData } from '../messages';
import { CubeFace } from './CubeFace';
import { CLOSE_TRAVEL, targetPage } from './cubeGeometry';
import { type CubePosition, useCubeDrag } from './useCubeDrag';

/** From the release of a drag until the face it settles on becomes the current one. */
const SETTLE_MS = 500;
const SETTLE_SPRING = { mass: 1, stiffness: 88, damping: 10, overshootClamping: true };
const TURN_SPRING = { mass: 1, stiffness: 88, damping: 16 };

export const offsetOf = (page: number) => -page * SCREEN_WIDTH;

export interface CubeRef {
  /** A page before the first or after the last one publishes "STORIES_FINISHED" instead. */
  scrollTo(page: number, animated?: boolean): void;
}

interface CubeProps {
  ref?: Ref<CubeRef>;
  /** Lets the owner animate the cube in and out. */
  animatedValue?: CubePosition;
  initialPage?: number;
  overlayBackgroundColor?: ColorValue;
  /** Ignores further drags and cancels the pending callbacks of earlier ones. */
  isDisabled?: boolean;
  onFocus?: (page: number) => void;
  onSwipeStart?: (page: number) => void;
  /** Not called for a drag that closes. */
  onSwipeEnd?: (page: number) => void;
  onAfterSwipe?: (page: number, offset: number, position: number) => void;
  /** The drag distance after which the cube takes over a gesture from its faces. */
  responderCaptureDx?: number;
  responderCaptureDy?: number;
  loop?: boolean;
  /** Faces extend 100 units beyond the top and the bottom. */
  expandView?: boolean;
  children: ReactNode;
}

/** Shows its children as the faces of a cube that turns sideways and can be pulled down. */
export function CubeNavigationHorizontal({
  ref,
  animatedValue,
  initialPage = 0,
  overlayBackgroundColor,
  isDisabled = false,
  onFocus,
  onSwipeStart,
  onSwipeEnd,
  onAfterSwipe,
  responderCaptureDx = 60,
  responderCaptureDy = 60,
  loop = false,
  expandView = false,
  children,
}: CubeProps) {
  const own = { x: useSharedValue(offsetOf(initialPage)), y: useSharedValue(SCREEN_HEIGHT) };
  const position = animatedValue ?? own;
  const { x, y } = position;
  const faces = Children.toArray(children);
  const [page, setPage] = useState(initialPage);
  /** The face that a released drag is settling on. */
  const [target, setTarget] = useState<number>();
  const surface = useRef<View>(null);
  useDragSurface(surface);

  const arriveAt = (nextPage: number) => {
    setTarget(undefined);
    setPage(nextPage);
    onAfterSwipe?.(nextPage, offsetOf(nextPage), nextPage);
  };

  const focus = useEffectEvent(() => onFocus?.(initialPage));
  useEffect(() => focus(), []);

  const settle = useEffectEvent(arriveAt);
  useEffect(() => {
    if (target === undefined || isDisabled) return;
    const timer = setTimeout(() => settle(target), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [target, isDisabled]);

  useImperativeHandle(ref, () => ({
    scrollTo(nextPage, animated = true) {
      if (nextPage < 0 || nextPage >= faces.length)
        return LumetraPubSub.publish(new StoriesFinishedPubSubData());
      x.set(animated ? withSpring(offsetOf(nextPage), TURN_SPRING) : offsetOf(nextPage));
      arriveAt(nextPage);
    },
  }));

  const drag = useCubeDrag(position, {
    captureDx: responderCaptureDx,
    captureDy: responderCaptureDy,
    isEnabled: !isDisabled,
    onTakeOver() {
      if (target !== undefined) arriveAt(target);
      onSwipeStart?.(target ?? page);
    },
    onRelease(isHorizontal, travel) {
      if (isDisabled) return;
      if (!isHorizontal && travel > CLOSE_TRAVEL)
        return LumetraPubSub.publish(new StorySwipedDownPubSubData());
      onSwipeEnd?.(page);
      const wanted = isHorizontal ? targetPage(page, travel, SCREEN_WIDTH) : page;
      const next = loop
        ? (wanted + faces.length) % faces.length
        : Math.max(0, Math.min(faces.length - 1, wanted));
      if (loop) x.set(x.get() + offsetOf(next - wanted));
      x.set(withSpring(offsetOf(next), SETTLE_SPRING));
      y.set(withSpring(0, SETTLE_SPRING));
      setTarget(next);
    },
  });

  const backdrop = useAnimatedStyle(() => ({ opacity: 1 - Math.max(0, y.get()) / SCREEN_HEIGHT }));

  return (
    <GestureDetector gesture={drag}>
      <View ref={surface} collapsable={false} style={styles.cube}>
        <Animated.View
          style={[StyleSheet.absoluteFill, { backgroundColor: overlayBackgroundColor }, backdrop]}
        />
        {faces.map((face, index) => (
          // Without a parent of its own, iOS would sort a turned face against the backdrop and cut it in half.
          <View key={index} collapsable={false} style={styles.layer}>
            <CubeFace
              index={index}
              position={position}
              isCurrent={index === page && !isDisabled}
              cycle={loop ? faces.length * SCREEN_WIDTH : 0}
              isExpanded={expandView}
            >
              {face}
            </CubeFace>
          </View>
        ))}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  cube: { flex: 1, overflow: 'hidden' },
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
