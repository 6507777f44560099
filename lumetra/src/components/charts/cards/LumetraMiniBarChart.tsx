import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type LumetraMargin, LumetraStyleFormatter } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { Bar, type BarChartProps, ChartOverlay, ColumnLabel, YAxis } from '../bars/barParts';
import { fitSeries, getAxisValues, toChartValue, useChartCoreValues } from '../bars/chartSeries';
import { LumetraBarChartXAxisElementCount } from '../bars/LumetraBarChartXAxisElementCount';
import { CARD_PADDING, ChartCard, type ChartCardProps } from './ChartCard';
import { LumetraMiniChartHeader, type LumetraMiniChartHeaderProps } from './LumetraMiniChartHeader';

export interface LumetraMiniBarChartCoreProps<Item> extends BarChartProps<Item>, ChartCardProps<Item> {}

export interface LumetraMiniBarChartProps<Item>
  extends LumetraMiniBarChartCoreProps<Item>, LumetraMiniChartHeaderProps {
  margin?: LumetraMargin;
}

const MIN_BAR_HEIGHT = scaleWidth(16);

/** A card with the bars of one week. It is pressed as a whole. */
export function LumetraMiniBarChartCore<Item>(props: LumetraMiniBarChartCoreProps<Item>) {
  const { x, y, renderXAxisValue } = props;
  const borderColor = useLumetraTheme().themeValueProvider.getColor('barChartCommonColorLight10');
  const { max, isEmptyState } = useChartCoreValues(props);
  const slots = fitSeries(props, LumetraBarChartXAxisElementCount.Weekly);

  return (
    <ChartCard {...props} shadowOpacity={1}>
      <View style={styles.row}>
        {slots.map((item, index) => (
          <View key={index} style={[styles.column, { borderColor }]}>
            <Bar
              share={toChartValue(item[y]) / max}
              minHeight={props.hasMinBarHeight(item) ? MIN_BAR_HEIGHT : 0}
              isFlat={isEmptyState}
              style={[styles.bar, props.barContainerStyle]}
            >
              {props.renderBar?.({ item, index, arr: slots })}
            </Bar>
            <ColumnLabel allowFontScaling={false} margin={{ top: scaleHeight(4) }}>
              {renderXAxisValue ? renderXAxisValue(item[x]) : (item[x] as ReactNode)}
            </ColumnLabel>
          </View>
        ))}
        <YAxis
          values={getAxisValues(max, 4, Math.round)}
          postfix={props.yAxisValuePostfix}
          isEmptyState={isEmptyState}
          alignSelf="center"
          allowFontScaling={false}
          style={styles.yAxis}
        />
        {isEmptyState && <ChartOverlay>{props.renderEmptyState?.()}</ChartOverlay>}
      </View>
      <View style={styles.legend}>{props.renderLegend?.()}</View>
    </ChartCard>
  );
}

/** The bar chart card under a title and a link to see all. */
export function LumetraMiniBarChart<Item>(props: LumetraMiniBarChartProps<Item>) {
  return (
    <View style={LumetraStyleFormatter.formatMargin(props.margin)}>
      <LumetraMiniChartHeader {...props} />
      <LumetraMiniBarChartCore {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  // The y-axis includes the end padding. Long labels make the columns narrower.
  row: {
    flexDirection: 'row',
    height: scaleHeight(180),
    marginTop: scaleHeight(12),
    marginEnd: -CARD_PADDING,
  },
  column: { width: scaleWidth(38), flexShrink: 1, borderEndWidth: scaleWidth(1) },
  bar: { borderRadius: scaleWidth(4) },
  yAxis: { paddingStart: scaleWidth(10), paddingEnd: scaleWidth(16), paddingBottom: scaleHeight(20) },
  legend: { marginVertical: scaleHeight(16), marginHorizontal: -CARD_PADDING },
});
