import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

interface SteadyRoomProps {
  /** The highest content. It is always rendered, because its height is that of the room. */
  highest: ReactNode;
  isHighestShown: boolean;
  /** Shown in place of `highest`, in the middle of the room. */
  children?: ReactNode;
}

/** A part of a sheet that keeps its height when its content changes, so that no control moves under the finger. */
export const SteadyRoom = ({ highest, isHighestShown, children }: SteadyRoomProps) => (
  <View>
    <View aria-hidden={!isHighestShown} collapsable={false} style={!isHighestShown && styles.hidden}>
      {highest}
    </View>
    {!isHighestShown && <View style={styles.shown}>{children}</View>}
  </View>
);

const styles = StyleSheet.create({
  // Only browsers know `visibility`, which also keeps the keyboard focus out.
  hidden: { opacity: 0, pointerEvents: 'none', visibility: 'hidden' } as ViewStyle,
  shown: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
});
