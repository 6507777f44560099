import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type LumetraMargin, LumetraPressable, LumetraStyleFormatter } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { LumetraDivider } from '../../divider';
import { type ChartInfoItem, LumetraChartInfoSection } from '../headers/LumetraChartInfoSection';
import { Bar, type BarChartProps, ChartOverlay, ColumnLabel, useAxisText, YAxis } from './barParts';
import {
  fitSeries,
  getAxisValues,
  getTooltipTopPercent,
  toChartValue,
  useChartCoreValues,
} from './chartSeries';
import { LumetraBarChartXAxisElementCount } from './LumetraBarChartXAxisElementCount';

export interface LumetraRegularBarChartCoreProps<Item> extends BarChartProps<Item> {
  /** A week by default. */
  numElementsXAxis?: LumetraBarChartXAxisElementCount;
  /** Drawn over the pressed column. Without it a press shows nothing. */
  renderTooltip?: (value: number) => ReactNode;
  /** The summary row over the chart. */
  titleLabelData?: readonly ChartInfoItem[];
  hideChartInfoSection?: boolean;
  /** Around the columns and the y-axis. */
  margin?: LumetraMargin;
}

const MIN_BAR_HEIGHT = scaleWidth(6);
const LABEL_MARGIN = { vertical: scaleHeight(8), horizontal: scaleHeight(1) };

/**
 * A column chart of a week, a month or a year. It fills its parent.
 *
 * @example
 * <LumetraRegularBarChartCore data={days} x="name" y="steps" hasMinBarHeight={(day) => day.steps > 0} renderBar={Fill} />
 */
export function LumetraRegularBarChartCore<Item>(props: LumetraRegularBarChartCoreProps<Item>) {
  const { x, y, renderTooltip, renderLegend, renderXAxisValue, titleLabelData } = props;
  const { themeValueProvider } = useLumetraTheme();
  const toText = useAxisText(props.yAxisValuePostfix);
  const [selectedIndex, setSelectedIndex] = useState<number>();
  const { max, isEmptyState } = useChartCoreValues(props);
  const slots = fitSeries(props, props.numElementsXAxis ?? LumetraBarChartXAxisElementCount.Weekly);
  const border = { borderColor: themeValueProvider.getColor('barChartCommonColorLight10') };

  const renderColumn = (item: Item, index: number) => {
    const value = toChartValue(item[y]);
    const label = renderXAxisValue ? renderXAxisValue(item[x]) : (item[x] as ReactNode);
    // A column without a value can't be pressed, so a selection left on it by new data could not be cleared.
    const isSelected = !!renderTooltip && index === selectedIndex && value !== 0;
    return (
      <LumetraPressable
        key={index}
        accessibilityLabel={`${typeof label === 'string' ? label : String(item[x])} ${toText(value)}`.trim()}
        aria-expanded={renderTooltip && isSelected}
        disabled={value === 0}
        onPress={() => setSelectedIndex(index === selectedIndex ? undefined : index)}
        backgroundColor={isSelected ? themeValueProvider.getColor('globalUiCoolGray50') : undefined}
        style={[styles.column, border, isSelected && styles.raised]}
      >
        <Bar
          share={value / max}
          minHeight={props.hasMinBarHeight(item) ? MIN_BAR_HEIGHT : 0}
          isFlat={isEmptyState}
          style={[styles.bar, props.barContainerStyle]}
        >
          {props.renderBar?.({ item, index, arr: slots })}
        </Bar>
        <ColumnLabel margin={LABEL_MARGIN}>{label}</ColumnLabel>
        {isSelected && (
          <View
            testID="chartTooltip"
            style={[styles.tooltip, styles.raised, { top: `${getTooltipTopPercent(value, max)}%` }]}
          >
            {renderTooltip(value)}
          </View>
        )}
      </LumetraPressable>
    );
  };

  return (
    <View style={styles.chart}>
      {titleLabelData && !props.hideChartInfoSection && (
        <View style={[styles.summary, border]}>
          <LumetraChartInfoSection titleLabelData={titleLabelData} />
        </View>
      )}
      <LumetraDivider />
      <View style={[styles.row, LumetraStyleFormatter.formatMargin(props.margin)]}>
        {slots.map(renderColumn)}
        <YAxis
          values={getAxisValues(max, 8, Math.floor)}
          postfix={props.yAxisValuePostfix}
          isEmptyState={isEmptyState}
          alignSelf="flex-end"
          style={styles.yAxis}
        />
        {isEmptyState && <ChartOverlay>{props.renderEmptyState?.()}</ChartOverlay>}
      </View>
      <LumetraDivider />
      {renderLegend && <View style={styles.legend}>{renderLegend()}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { flex: 1 },
  summary: {
    paddingVertical: scaleHeight(12),
    paddingHorizontal: scaleWidth(24),
    borderTopWidth: scaleHeight(1),
  },
  // The tooltip of a low bar overlaps the divider and the legend.
  row: { flex: 1, flexDirection: 'row', zIndex: 1 },
  column: { flex: 1, alignItems: 'center', paddingTop: scaleHeight(16), borderEndWidth: scaleWidth(1) },
  raised: { zIndex: 11 },
  bar: { borderRadius: scaleWidth(12) },
  tooltip: { position: 'absolute', pointerEvents: 'none' },
  yAxis: { marginTop: scaleHeight(16), marginBottom: scaleHeight(28), paddingStart: scaleWidth(18) },
  legend: { marginTop: scaleHeight(8) },
});
