import type { ReactNode } from 'react';
import { Platform, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';

import { SCREEN_HEIGHT, SCREEN_WIDTH } from '../../../scaling';
import { CoveredView } from '../../portal';
import { faceStyle, wrapped } from './cubeGeometry';
import type { CubePosition } from './useCubeDrag';

const SIZE = { width: SCREEN_WIDTH, height: SCREEN_HEIGHT, isAndroid: Platform.OS === 'android' };
const EXPANSION = 100;

interface CubeFaceProps {
  index: number;
  position: CubePosition;
  /** Only the current face takes touches and the focus. */
  isCurrent: boolean;
  /** The width after which the faces repeat; 0 when they don't. */
  cycle: number;
  isExpanded: boolean;
  children: ReactNode;
}

export function CubeFace({
  index,
  position: { x, y },
  isCurrent,
  cycle,
  isExpanded,
  children,
}: CubeFaceProps) {
  // Clamped to one width, so that an off-screen face is not restyled in every frame of a drag.
  const distance = useDerivedValue(() => {
    const offset = x.get() + index * SIZE.width;
    return Math.max(-SIZE.width, Math.min(SIZE.width, cycle ? wrapped(offset, cycle) : offset));
  });
  const turned = useAnimatedStyle(() => faceStyle(distance.get(), y.get(), SIZE));
  // The `inert` attribute keeps the keyboard focus and screen readers out.
  const inertProps: object = { inert: !isCurrent };
  return (
    <Animated.View
      {...inertProps}
      style={[styles.face, isExpanded && styles.expanded, !isCurrent && styles.untouchable, turned]}
    >
      <CoveredView isCovered={!isCurrent}>{children}</CoveredView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  face: StyleSheet.absoluteFill,
  expanded: { top: -EXPANSION, bottom: -EXPANSION, paddingVertical: EXPANSION },
  untouchable: { pointerEvents: 'none' },
});
