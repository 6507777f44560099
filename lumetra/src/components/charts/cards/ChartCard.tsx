import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { LumetraPressable } from '../../../primitives';
import { scaleHeight, scaleWidth } from '../../../scaling';
import {
  type ChartTitleAndLabelProps,
  LumetraGenericChartTitleAndLabel,
} from '../headers/LumetraGenericChartTitleAndLabel';

export interface ChartCardProps<Item> extends ChartTitleAndLabelProps<readonly Item[]> {
  onPress?: () => void;
  /** True by default. The card ignores presses while it is set. */
  loading?: boolean;
  /** Covers the card while it is loading. */
  renderLoadingComponent?: () => ReactNode;
}

export const CARD_PADDING = scaleWidth(16);

const shadow = (shadowOpacity: number) => ({
  // Android derives a much lighter shadow from the same colour. A browser draws it as iOS does.
  shadowColor: Platform.OS === 'android' ? 'rgba(24, 49, 55, 0.4)' : 'rgba(24, 49, 55, 0.06)',
  shadowOffset: { width: 0, height: scaleHeight(2) },
  shadowRadius: scaleWidth(6),
  elevation: 3,
  shadowOpacity,
});

/** The white card of the week charts, with their titles. */
export function ChartCard<Item>(
  props: ChartCardProps<Item> & { shadowOpacity: number; children: ReactNode },
) {
  const { loading = true, renderLoadingComponent, onPress, shadowOpacity, children } = props;
  const showsLoading = loading && !!renderLoadingComponent;
  return (
    <View style={[styles.card, shadow(shadowOpacity)]}>
      <LumetraPressable disabled={loading} onPress={onPress} tabIndex={onPress && !loading ? 0 : -1}>
        {/* The content keeps its padding while hidden, so that the card does not jump when loading ends. */}
        <View aria-hidden={showsLoading} style={[styles.content, showsLoading && styles.hidden]}>
          <LumetraGenericChartTitleAndLabel {...props} />
          {children}
        </View>
        {showsLoading && <View style={StyleSheet.absoluteFill}>{renderLoadingComponent()}</View>}
      </LumetraPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: scaleHeight(8),
    backgroundColor: 'white',
    borderRadius: scaleWidth(13),
  },
  content: { paddingTop: CARD_PADDING, paddingHorizontal: CARD_PADDING },
  hidden: { opacity: 0 },
});
