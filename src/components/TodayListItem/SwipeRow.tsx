import { useDragSurface } from '@orlenta/lumetra';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  clamp,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { IS_RTL } from '#/constants/AppConstantsIndex';

/** How far the row lags behind the finger: on its way, and beyond its end. */
const FRICTION = 1.7;
const OVERSHOOT_FRICTION = 6;
/** How far a finger goes before it means the row and not the list. */
const DRAG_OFFSET = 20;
/** For how many seconds a flung row would go on at its speed. */
const TOSS = 0.05;
const SPRING = { mass: 2, damping: 1000, stiffness: 700, overshootClamping: true };

/** What lies beneath one side of a row. */
export interface SwipePanel {
  /** How far the row moves to uncover it. */
  width: number;
  /** Degrees by which the row leans when the panel lies open. */
  tilt?: number;
  /** `progress` is 0 while the panel is covered and 1 when it lies open; a finger that pulls on takes it further. */
  render: (progress: SharedValue<number>, close: () => void) => ReactNode;
}

export interface SwipeRowHandle {
  /** The row has left its place: no finger presses it any more. */
  isMoved: boolean;
  /** Moves it one step to the right (1) or left (-1), as a swipe does. */
  move: (direction: 1 | -1) => void;
  /** Uncovers the trailing panel, wherever the row is. */
  open: () => void;
  close: () => void;
}

export interface SwipeRowProps {
  isEnabled: boolean;
  /** At the side where a line begins. */
  leading?: SwipePanel;
  trailing?: SwipePanel;
  children: (row: SwipeRowHandle) => ReactNode;
}

/** Closes the row that is open, when another one opens. */
const openRows = new Set<() => void>();

const NO_PANEL: SwipePanel = { width: 0, render: () => null };

/**
 * A row that a finger moves aside. Its panels are built when they are first seen: a list has hundreds of rows,
 * and most of them are never touched.
 */
export function SwipeRow({ isEnabled, leading = NO_PANEL, trailing = NO_PANEL, children }: SwipeRowProps) {
  const [left, right] = IS_RTL ? [trailing, leading] : [leading, trailing];
  const { width: leftWidth, tilt: leftTilt = 0 } = left;
  const { width: rightWidth, tilt: rightTilt = 0 } = right;
  const surface = useRef<View>(null);
  useDragSurface(surface);
  const [isUncovered, setIsUncovered] = useState(false);
  const offset = useSharedValue(0);
  const start = useSharedValue(0);

  const settle = (target: number, velocity = 0) => {
    'worklet';
    offset.set(
      withSpring(target, { ...SPRING, velocity }, (isFinished) => {
        if (isFinished && target === 0) scheduleOnRN(setIsUncovered, false);
      }),
    );
  };
  const close = () => settle(0);
  const open = () => {
    setIsUncovered(true);
    settle(IS_RTL ? leftWidth : -rightWidth);
  };
  const move = (direction: 1 | -1) => {
    const side = Math.sign(offset.get()) + direction;
    if (!isEnabled || Math.abs(side) > 1) return;
    setIsUncovered(true);
    settle(side > 0 ? leftWidth : side < 0 ? -rightWidth : 0);
  };

  const closeForOther = useEffectEvent(close);
  useEffect(() => {
    if (!isUncovered) return;
    const closeRow = () => closeForOther();
    openRows.forEach((closeOther) => closeOther());
    openRows.add(closeRow);
    return () => void openRows.delete(closeRow);
  }, [isUncovered]);

  const pan = Gesture.Pan()
    .enabled(isEnabled)
    .activeOffsetX([-DRAG_OFFSET, DRAG_OFFSET])
    .onStart(({ translationX }) => {
      start.set(offset.get() - translationX / FRICTION);
      scheduleOnRN(setIsUncovered, true);
    })
    .onUpdate(({ translationX }) => {
      const wanted = start.get() + translationX / FRICTION;
      const reached = clamp(wanted, -rightWidth, leftWidth);
      const isPanelThere = (wanted > 0 ? leftWidth : rightWidth) > 0;
      offset.set(isPanelThere ? reached + (wanted - reached) / OVERSHOOT_FRICTION : 0);
    })
    .onEnd(({ translationX, velocityX }) => {
      const aim = start.get() + (translationX + velocityX * TOSS) / FRICTION;
      const target = aim > leftWidth / 2 ? leftWidth : aim < -rightWidth / 2 ? -rightWidth : 0;
      settle(target, velocityX / FRICTION);
    });

  const rowStyle = useAnimatedStyle(() => {
    const x = offset.get();
    const tilt = x > 0 ? leftTilt * Math.min(1, x / leftWidth) : rightTilt * Math.min(1, -x / rightWidth);
    return { transform: [{ translateX: x }, { rotate: `${tilt || 0}deg` }] };
  });

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View ref={surface}>
        <Animated.View style={rowStyle}>
          {children({ isMoved: isUncovered, move, open, close })}
          {isUncovered && (
            <Pressable
              accessible={false}
              aria-hidden
              tabIndex={-1}
              onPress={close}
              style={StyleSheet.absoluteFill}
            />
          )}
        </Animated.View>
        {isUncovered && leftWidth > 0 && <Uncovered panel={left} side={1} offset={offset} close={close} />}
        {isUncovered && rightWidth > 0 && <Uncovered panel={right} side={-1} offset={offset} close={close} />}
      </View>
    </GestureDetector>
  );
}

interface UncoveredProps {
  panel: SwipePanel;
  /** 1 for the panel on the left, which a move to the right uncovers. */
  side: 1 | -1;
  offset: SharedValue<number>;
  close: () => void;
}

function Uncovered({ panel, side, offset, close }: UncoveredProps) {
  const { width, render } = panel;
  const progress = useDerivedValue(() => Math.max(0, (side * offset.get()) / width));
  return (
    <View pointerEvents="box-none" style={styles.beneath}>
      {render(progress, close)}
    </View>
  );
}

/** After the row in the order of reading, and of the tab key. */
const styles = StyleSheet.create({ beneath: { ...StyleSheet.absoluteFill, zIndex: -1 } });
