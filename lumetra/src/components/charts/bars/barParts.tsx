import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useDisplayUnitWithValue } from '../../../formatters/LumetraDisplayUnitWithValue';
import { LumetraText, type LumetraTextProps } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import type { ChartSeries, RenderSlot } from './chartSeries';

/** What the full-width bar chart and the bar chart card have in common. */
export interface BarChartProps<Item> extends ChartSeries<Item> {
  /** Whether the bar stays visible however small its value is. Also asked for filler items. */
  hasMinBarHeight: (item: Item) => boolean;
  /** The fill of a bar, clipped to its shape. Without it a bar is transparent. */
  renderBar?: RenderSlot<Item>;
  /** The label under a column; the `x` value by default. */
  renderXAxisValue?: (value: Item[keyof Item]) => ReactNode;
  /** The unit after every label of the y-axis. */
  yAxisValuePostfix?: string;
  /** Drawn over the columns while no item has a value. */
  renderEmptyState?: () => ReactNode;
  renderLegend?: () => ReactNode;
  /** Merged onto every bar. */
  barContainerStyle?: StyleProp<ViewStyle>;
}

export const EMPTY_LABEL = '_ _';

interface BarProps {
  /** From 0 to 1. */
  share: number;
  minHeight: number;
  isFlat: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The free height of a column, with a bar at its bottom. */
export function Bar({ share, minHeight, isFlat, style, children }: BarProps) {
  const size: ViewStyle = isFlat ? styles.flat : { height: `${Math.max(share, 0) * 100}%`, minHeight };
  return (
    <View style={styles.barArea}>
      <View testID="chartBar" style={[styles.bar, style, size]}>
        {children}
      </View>
    </View>
  );
}

export function AxisLabel(props: Omit<LumetraTextProps, 'variant'>) {
  const color = useLumetraTheme().themeValueProvider.getColor('barChartCommonColorDark40');
  return (
    <LumetraText variant="footnote2Regular" color={color} textAlign="center" numberOfLines={1} {...props} />
  );
}

/** An empty label keeps its height, so that all bars stand on one line. */
export function ColumnLabel({ children, ...props }: Omit<LumetraTextProps, 'variant'>) {
  return (
    <AxisLabel alignSelf="stretch" adjustsFontSizeToFit {...props}>
      {children === '' || children == null ? '\u00A0' : children}
    </AxisLabel>
  );
}

/** Formats a value as the y-axis does: in the language's digits and with the unit. */
export function useAxisText(postfix = '') {
  const { localizeNum } = useLocalization();
  const withUnit = useDisplayUnitWithValue();
  return (value: number) => withUnit.display(localizeNum(value), postfix).trimEnd();
}

interface YAxisProps extends Pick<LumetraTextProps, 'alignSelf' | 'allowFontScaling'> {
  /** From the bottom up. */
  values: number[];
  postfix?: string;
  isEmptyState: boolean;
  style: StyleProp<ViewStyle>;
}

export function YAxis({ values, postfix, isEmptyState, style, ...text }: YAxisProps) {
  const toText = useAxisText(postfix);
  return (
    <View testID="chartYAxis" style={[styles.yAxis, style]}>
      {values.map((value, index) => (
        <AxisLabel key={index} {...text}>
          {isEmptyState ? EMPTY_LABEL : toText(value)}
        </AxisLabel>
      ))}
    </View>
  );
}

/** Centres its content over its parent. */
export function ChartOverlay({ children }: { children: ReactNode }) {
  return <View style={styles.overlay}>{children}</View>;
}

const styles = StyleSheet.create({
  barArea: { flex: 1, alignSelf: 'stretch', alignItems: 'center' },
  bar: { position: 'absolute', bottom: 0, width: scaleWidth(8), overflow: 'hidden' },
  flat: { height: scaleHeight(2), width: scaleWidth(8), borderRadius: scaleWidth(12) },
  yAxis: { flexDirection: 'column-reverse', justifyContent: 'space-between' },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
