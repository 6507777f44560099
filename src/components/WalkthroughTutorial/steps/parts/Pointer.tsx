import { scaleWidth, SCREEN_WIDTH } from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import PointingHand from '#/assets/illustrations/Walkthrough/PointingHand';
import { IS_RTL } from '#/constants/AppConstantsIndex';

import { Entering } from './Entering';
import { useWalkthroughSwingAnimation } from './useWalkthroughSwingAnimation';

/** In milliseconds. */
const SLIDE_DURATION = 500;
const HAND_ASPECT_RATIO = 200 / 192;

/** The edge of the screen from which the hand reaches in. */
export type Side = 'start' | 'end';

const isLeft = (side: Side) => (side === 'start') !== IS_RTL;

interface PointerProps {
  side?: Side;
  /** Its distance from the top or the bottom of the screen. */
  place: { top: number } | { bottom: number };
  children: ReactNode;
}

/** Holds a card and a hand side by side, the last child at the edge. They slide in and swing together. */
export function Pointer({ side = 'end', place, children }: PointerProps) {
  const swing = useWalkthroughSwingAnimation();
  return (
    <Entering
      from={{ x: isLeft(side) ? -SCREEN_WIDTH : SCREEN_WIDTH }}
      durationMs={SLIDE_DURATION}
      style={[styles.place, place]}
    >
      <Animated.View
        pointerEvents="box-none"
        style={[styles.row, { flexDirection: side === 'end' ? 'row' : 'row-reverse' }, swing]}
      >
        {children}
      </Animated.View>
    </Entering>
  );
}

interface HandProps {
  side?: Side;
  /** How much of it extends beyond the edge of the screen. */
  overhang: number;
  width?: number;
  /** In degrees, before it is mirrored. */
  rotate?: number;
  pointsUp?: boolean;
}

export function Hand({ side = 'end', overhang, width = scaleWidth(200), rotate = 0, pointsUp }: HandProps) {
  const style: StyleProp<ViewStyle> = {
    [side === 'end' ? 'marginEnd' : 'marginStart']: -overhang,
    transform: [{ scaleX: isLeft(side) ? -1 : 1 }, { scaleY: pointsUp ? -1 : 1 }, { rotate: `${rotate}deg` }],
  };
  return (
    <View aria-hidden pointerEvents="none" style={style}>
      <PointingHand width={width} height={width / HAND_ASPECT_RATIO} />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', start: 0, end: 0 },
  row: { justifyContent: 'flex-end', alignItems: 'flex-end' },
});
