import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { hiddenOnPhones } from '../../primitives/hiddenOnPhones';

export interface CoveredViewProps {
  /** Another layer lies over the children, so a screen reader must not reach them. */
  isCovered: boolean;
  children?: ReactNode;
}

/** Fills its parent with content that a layer may cover. Android has no modal views that would hide it. */
export function CoveredView({ isCovered, children }: CoveredViewProps) {
  return (
    <View {...hiddenOnPhones(isCovered)} style={styles.fill}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
