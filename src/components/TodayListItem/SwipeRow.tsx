import { useDragSurface } from '@orlenta/lumetra';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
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

/** The drag distance is divided by these: within the panel's width, and beyond it. */
const FRICTION = 1.7;
const OVERSHOOT_FRICTION = 6;
/** The horizontal drag distance at which the swipe starts, so that the list can still scroll. */
const DRAG_OFFSET = 20;
/** The release velocity is projected this far ahead to decide whether the row opens. */
const FLING_PROJECTION_SECONDS = 0.05;
const SPRING = { mass: 2, damping: 1000, stiffness: 700, overshootClamping: true };

/** The actions behind one side of a row. */
export interface SwipePanel {
  /** How far the row moves to uncover it. */
  width: number;
  /** The row's rotation in degrees when the panel is fully open. */
  tilt?: number;
  /** `progress` is 0 when the panel is closed, 1 when it is open, and above 1 during an overshoot. */
  render: (progress: SharedValue<number>, close: () => void) => ReactNode;
}

export interface SwipeRowHandle {
  /** True while the row is dragged or open. It then shows no pressed state. */
  isMoved: boolean;
  /** Moves it one step to the right (1) or left (-1), as a swipe does. */
  move: (direction: 1 | -1) => void;
  /** Uncovers the trailing panel, wherever the row is. */
  open: () => void;
  close: () => void;
}

export interface SwipeRowProps {
  isEnabled: boolean;
  /** On the left in left-to-right layouts, on the right otherwise. */
  leading?: SwipePanel;
  trailing?: SwipePanel;
  children: (row: SwipeRowHandle) => ReactNode;
}

/** Closes the row that is open, when another one opens. */
const openRows = new Set<() => void>();

/** Browsers read this style. Without it they would scroll the page sideways to a moved card that gets the focus. */
const CUT_AT_SIDES = { overflowX: 'clip' } as unknown as ViewStyle;

const NO_PANEL: SwipePanel = { width: 0, render: () => null };

/**
 * A swipeable row. Its panels are mounted only while they are revealed: a list has hundreds of rows,
 * and most of them are never touched.
 */
export function SwipeRow({ isEnabled, leading = NO_PANEL, trailing = NO_PANEL, children }: SwipeRowProps) {
  const [left, right] = IS_RTL ? [trailing, leading] : [leading, trailing];
  const { width: leftWidth, tilt: leftTilt = 0 } = left;
  const { width: rightWidth, tilt: rightTilt = 0 } = right;
  const surface = useRef<View>(null);
  useDragSurface(surface);
  // A count, not a flag: a row that is opened again while it is still closing must close the others too.
  const [openings, setOpenings] = useState(0);
  const isRevealed = openings > 0;
  const reveal = () => setOpenings((count) => count + 1);
  const offset = useSharedValue(0);
  const start = useSharedValue(0);

  const settle = (target: number, velocity = 0) => {
    'worklet';
    offset.set(
      withSpring(target, { ...SPRING, velocity }, (isFinished) => {
        if (isFinished && target === 0) scheduleOnRN(setOpenings, 0);
      }),
    );
  };
  const close = () => settle(0);
  const open = () => {
    reveal();
    settle(IS_RTL ? leftWidth : -rightWidth);
  };
  const move = (direction: 1 | -1) => {
    const side = Math.sign(offset.get()) + direction;
    if (!isEnabled || Math.abs(side) > 1) return;
    reveal();
    settle(side > 0 ? leftWidth : side < 0 ? -rightWidth : 0);
  };

  const closeForOther = useEffectEvent(close);
  useEffect(() => {
    if (openings === 0) return;
    const closeRow = () => closeForOther();
    openRows.forEach((closeOther) => closeOther());
    openRows.add(closeRow);
    return () => void openRows.delete(closeRow);
  }, [openings]);

  const pan = Gesture.Pan()
    .enabled(isEnabled)
    .activeOffsetX([-DRAG_OFFSET, DRAG_OFFSET])
    .onStart(({ translationX }) => {
      start.set(offset.get() - translationX / FRICTION);
      scheduleOnRN(reveal);
    })
    .onUpdate(({ translationX }) => {
      const wanted = start.get() + translationX / FRICTION;
      const reached = clamp(wanted, -rightWidth, leftWidth);
      const isPanelThere = (wanted > 0 ? leftWidth : rightWidth) > 0;
      offset.set(isPanelThere ? reached + (wanted - reached) / OVERSHOOT_FRICTION : 0);
    })
    .onEnd(({ translationX, velocityX }) => {
      const aim = start.get() + (translationX + velocityX * FLING_PROJECTION_SECONDS) / FRICTION;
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
      <View ref={surface} style={CUT_AT_SIDES}>
        <Animated.View style={rowStyle}>
          {children({ isMoved: isRevealed, move, open, close })}
          {isRevealed && (
            <Pressable
              accessible={false}
              aria-hidden
              tabIndex={-1}
              onPress={close}
              style={StyleSheet.absoluteFill}
            />
          )}
        </Animated.View>
        {isRevealed && leftWidth > 0 && <RevealedPanel panel={left} side={1} offset={offset} close={close} />}
        {isRevealed && rightWidth > 0 && (
          <RevealedPanel panel={right} side={-1} offset={offset} close={close} />
        )}
      </View>
    </GestureDetector>
  );
}

interface RevealedPanelProps {
  panel: SwipePanel;
  /** 1 for the panel on the left, which a move to the right uncovers. */
  side: 1 | -1;
  offset: SharedValue<number>;
  close: () => void;
}

function RevealedPanel({ panel, side, offset, close }: RevealedPanelProps) {
  const { width, render } = panel;
  const progress = useDerivedValue(() => Math.max(0, (side * offset.get()) / width));
  // Keeps the keyboard's focus out of what the row covers. Only browsers know this style.
  const style = useAnimatedStyle(
    () => ({ visibility: progress.get() > 0 ? 'visible' : 'hidden' }) as unknown as ViewStyle,
  );
  return (
    <Animated.View pointerEvents="box-none" style={[styles.beneath, style]}>
      {render(progress, close)}
    </Animated.View>
  );
}

/** The panels follow the row in reading and tab order, but are drawn behind it. */
const styles = StyleSheet.create({ beneath: { ...StyleSheet.absoluteFill, zIndex: -1 } });
