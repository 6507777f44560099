/*
 * Frames its children in a sheet that rests at one of two heights and follows the finger in
 * between. One shared value, `animatedIndex`, holds the position: the pan gesture and `snapTo`
 * write it, and the frame's style and the context read it. Releasing a drag either snaps the sheet
 * to a height or reports that it was dragged away; the parent does the closing.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useSwipeBesideScrolling } from '../../components/modal/useSwipeBesideScrolling';
import { SCREEN_HEIGHT, scaleWidth } from '../../scaling';
import { HandleComponent } from './HandleComponent';
import { SheetPositionContext } from './sheetPosition';

interface SnapSheetProps {
  /** When it changes to another defined value, the sheet returns to its lower snap point. */
  resetKey: unknown;
  /** A move to a snap point begins or ends. */
  onMove: (isMoving: boolean) => void;
  onDragAway: () => void;
  children: ReactNode;
}

const LOWER_HEIGHT = 0.69 * SCREEN_HEIGHT;
/**
 * A quarter of the screen height. On a screen 800 high, the lower height is 552, the travel 200
 * and the close distance 184.
 */
const TRAVEL = 0.94 * SCREEN_HEIGHT - LOWER_HEIGHT;
/** A drag that ends this far below the lower snap point closes the sheet. */
const CLOSE_DISTANCE = LOWER_HEIGHT / 3;
/** A released sheet is taken to keep its speed for this long. */
const COAST_SECONDS = 0.1;
const DRAG_THRESHOLD = 10;
const SNAP = { duration: 250, easing: Easing.out(Easing.cubic) };

/** The iOS frame of the sheet. It is dragged between two heights, and its content fills the visible part. */
export function SnapSheet({ resetKey, onMove, onDragAway, children }: SnapSheetProps) {
  const frame = useRef<View>(null);
  const animatedIndex = useSharedValue(0);
  const dragStart = useSharedValue(0);
  const [isFullHeight, setIsFullHeight] = useState(false);
  useSwipeBesideScrolling(frame, ['up', 'down']);
  // Copies the position to React state only when it crosses the middle, so a drag does not render
  // on each frame.
  useAnimatedReaction(
    () => animatedIndex.get() > 0.5,
    (isHigh, wasHigh) => {
      if (isHigh !== wasHigh) scheduleOnRN(setIsFullHeight, isHigh);
    },
  );

  function snapTo(index: 0 | 1) {
    if (animatedIndex.get() === index) return;
    const onSettled = () => onMove(false);
    onMove(true);
    animatedIndex.set(
      withTiming(index, SNAP, (isFinished) => {
        'worklet';
        // A drag or another snap that interrupts this one ends it with false. The end of the move
        // is then reported by whatever took over.
        if (isFinished) scheduleOnRN(onSettled);
      }),
    );
  }

  function onRelease(restingIndex: number) {
    // Comes first because `snapTo` returns without a report when the sheet is already at its
    // target, and an interrupted snap has not reported its end.
    onMove(false);
    if (restingIndex * TRAVEL < -CLOSE_DISTANCE) onDragAway();
    else snapTo(restingIndex > 0.5 ? 1 : 0);
  }

  // An effect event, so that only a new `resetKey` collapses the sheet and not a new `onMove`.
  const collapse = useEffectEvent(() => snapTo(0));
  useEffect(() => {
    if (resetKey !== undefined) collapse();
  }, [resetKey]);

  // The drag has already covered some distance when it starts. Adding that to `dragStart` makes
  // the first update continue from the current position without a jump. The index is capped at 1
  // but may go below 0, which is how the sheet is pulled down to close.
  const drag = Gesture.Pan()
    .activeOffsetY([-DRAG_THRESHOLD, DRAG_THRESHOLD])
    .failOffsetX([-2 * DRAG_THRESHOLD, 2 * DRAG_THRESHOLD])
    .onStart(({ translationY }) => dragStart.set(animatedIndex.get() + translationY / TRAVEL))
    .onUpdate(({ translationY }) => animatedIndex.set(Math.min(1, dragStart.get() - translationY / TRAVEL)))
    .onEnd(({ velocityY }, isCompleted) => {
      // With a travel of 200, a release at 0.4 with an upward speed of 500 gives 0.4 + 50 / 200 =
      // 0.65, so the sheet snaps up. A cancelled gesture ignores the speed and cannot close the
      // sheet.
      const index = animatedIndex.get();
      scheduleOnRN(
        onRelease,
        isCompleted ? index - (velocityY * COAST_SECONDS) / TRAVEL : Math.max(index, 0),
      );
    });

  // Above 0 the frame grows; below 0 it keeps the lower height and shifts down, so the content is
  // not squeezed while closing.
  const frameStyle = useAnimatedStyle(() => {
    const lift = animatedIndex.get() * TRAVEL;
    return { height: LOWER_HEIGHT + Math.max(lift, 0), transform: [{ translateY: Math.max(-lift, 0) }] };
  });

  return (
    <GestureDetector gesture={drag}>
      <Animated.View style={[styles.frame, frameStyle]}>
        <View ref={frame} style={styles.fill}>
          <HandleComponent isExpanded={isFullHeight} onPress={() => snapTo(isFullHeight ? 0 : 1)} />
          <SheetPositionContext value={{ animatedIndex, isFullHeight, expand: () => snapTo(1) }}>
            <View style={styles.card}>{children}</View>
          </SheetPositionContext>
        </View>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1 },
  fill: { flex: 1 },
  card: {
    flex: 1,
    borderTopStartRadius: scaleWidth(12),
    borderTopEndRadius: scaleWidth(12),
    overflow: 'hidden',
  },
});
