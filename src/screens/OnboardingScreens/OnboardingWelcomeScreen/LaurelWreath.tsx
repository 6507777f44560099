import { scaleWidth } from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import SvgLeftLeaf from '#/assets/illustrations/SvgLeftLeaf';
import SvgRightLeaf from '#/assets/illustrations/SvgRightLeaf';

import { withRtlSvg } from './withRtlSvg';

const StartLeaf = withRtlSvg(SvgLeftLeaf);
const EndLeaf = withRtlSvg(SvgRightLeaf);

interface LaurelWreathProps {
  /** The height of the sprigs. */
  height: number;
  /** Colour of the sprigs; green by default. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A laurel wreath around a few words. */
export function LaurelWreath({ height, color, style, children }: LaurelWreathProps) {
  const leaf = { height, width: (height * 51) / 106, color };
  return (
    <View style={[styles.row, style]}>
      <StartLeaf {...leaf} />
      <View style={styles.words}>{children}</View>
      <EndLeaf {...leaf} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scaleWidth(4) },
  words: { flexShrink: 1, alignItems: 'center' },
});
