import { Gesture } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import type { ModalDrag } from './useModalMotion';

export type SwipeDirection = 'up' | 'down' | 'left' | 'right';

/** A shorter swipe dismisses the modal only when it is a fling. */
const DISMISS_DISTANCE = 100;
const FLING_VELOCITY = 600;
const SNAP_BACK_MS = 200;

const ACTIVATION_DISTANCE = 10;
const FAIL_DISTANCE = 20;
const NEVER = 1e6;

/** Lets the user drag the modal in the given directions, and calls `onSwiped` when a swipe dismisses it. */
export function useModalSwipe(directions: readonly SwipeDirection[], drag: ModalDrag, onSwiped: () => void) {
  const startX = useSharedValue(0);
  const startY = useSharedValue(0);
  const [up, down, left, right] = (['up', 'down', 'left', 'right'] as const).map((direction) =>
    directions.includes(direction),
  );

  return Gesture.Pan()
    .enabled(directions.length > 0)
    .activeOffsetX([left ? -ACTIVATION_DISTANCE : -NEVER, right ? ACTIVATION_DISTANCE : NEVER])
    .activeOffsetY([up ? -ACTIVATION_DISTANCE : -NEVER, down ? ACTIVATION_DISTANCE : NEVER])
    .failOffsetX([left ? -NEVER : -FAIL_DISTANCE, right ? NEVER : FAIL_DISTANCE])
    .failOffsetY([up ? -NEVER : -FAIL_DISTANCE, down ? NEVER : FAIL_DISTANCE])
    .onStart(({ translationX, translationY }) => {
      startX.set(translationX);
      startY.set(translationY);
    })
    .onUpdate(({ translationX, translationY }) => {
      if (drag.isLeaving.get()) return;
      const x = translationX - startX.get();
      const y = translationY - startY.get();
      drag.x.set(x < 0 ? (left ? x : 0) : right ? x : 0);
      drag.y.set(y < 0 ? (up ? y : 0) : down ? y : 0);
    })
    .onEnd(({ velocityX, velocityY }, isCompleted) => {
      if (drag.isLeaving.get()) return;
      const [x, y] = [drag.x.get(), drag.y.get()];
      const isFar =
        Math.max(Math.abs(x), Math.abs(y)) > Math.min(DISMISS_DISTANCE, drag.exitDistance.get() / 3);
      const isFlung = velocityX * Math.sign(x) > FLING_VELOCITY || velocityY * Math.sign(y) > FLING_VELOCITY;
      if (isCompleted && (isFar || isFlung)) {
        scheduleOnRN(onSwiped);
      } else {
        drag.x.set(withTiming(0, { duration: SNAP_BACK_MS }));
        drag.y.set(withTiming(0, { duration: SNAP_BACK_MS }));
      }
    });
}
