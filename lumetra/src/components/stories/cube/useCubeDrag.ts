import { Gesture } from 'react-native-gesture-handler';
import { cancelAnimation, type SharedValue, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { catchUpTravel } from './cubeGeometry';

const NEVER = 1e6;

/** Face `i` is centred at x = -i × width; at y = height the faces are one screen below. */
export interface CubePosition {
  x: SharedValue<number>;
  y: SharedValue<number>;
}

interface CubeDragOptions {
  captureDx: number;
  captureDy: number;
  isEnabled: boolean;
  onTakeOver: () => void;
  /** `travel` is the total drag distance along the drag's axis. */
  onRelease: (isHorizontal: boolean, travel: number) => void;
}

/** Moves the cube with a finger or the mouse, without a render. */
export function useCubeDrag(
  { x, y }: CubePosition,
  { captureDx, captureDy, isEnabled, onTakeOver, onRelease }: CubeDragOptions,
) {
  // The library counts a translation from the take-over on; the thresholds count from the first touch.
  const touch = useSharedValue({ x: 0, y: 0 });
  const drag = useSharedValue({ isHorizontal: true, baseX: 0, travelAtTakeOver: 0 });

  return Gesture.Pan()
    .enabled(isEnabled)
    .activeOffsetX([-captureDx, captureDx])
    .activeOffsetY([-NEVER, captureDy])
    .onBegin(({ absoluteX, absoluteY }) => touch.set({ x: absoluteX, y: absoluteY }))
    .onStart(({ absoluteX, absoluteY, velocityX, velocityY }) => {
      const dx = absoluteX - touch.get().x;
      const dy = absoluteY - touch.get().y;
      const hasSpeed = velocityX !== 0 || velocityY !== 0;
      const isHorizontal = hasSpeed ? Math.abs(velocityX) > Math.abs(velocityY) : Math.abs(dx) > Math.abs(dy);
      cancelAnimation(isHorizontal ? x : y);
      drag.set({ isHorizontal, baseX: x.get(), travelAtTakeOver: isHorizontal ? dx : dy });
      scheduleOnRN(onTakeOver);
    })
    .onUpdate(({ absoluteX, absoluteY }) => {
      const { isHorizontal, baseX, travelAtTakeOver } = drag.get();
      if (isHorizontal) x.set(baseX + catchUpTravel(absoluteX - touch.get().x, travelAtTakeOver));
      else y.set(catchUpTravel(absoluteY - touch.get().y, travelAtTakeOver));
    })
    .onEnd(({ absoluteX, absoluteY }) => {
      const { isHorizontal } = drag.get();
      scheduleOnRN(
        onRelease,
        isHorizontal,
        isHorizontal ? absoluteX - touch.get().x : absoluteY - touch.get().y,
      );
    });
}
