import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { ChartOverlay } from '../bars/barParts';
import { type ChartSeries, fitSeries, type RenderSlot, useChartCoreValues } from '../bars/chartSeries';
import { LumetraBarChartXAxisElementCount } from '../bars/LumetraBarChartXAxisElementCount';
import { ChartCard, type ChartCardProps } from './ChartCard';
import { LumetraMiniChartHeader, type LumetraMiniChartHeaderProps } from './LumetraMiniChartHeader';

export interface LumetraMiniCalendarProps<Item>
  extends ChartSeries<Item>, ChartCardProps<Item>, LumetraMiniChartHeaderProps {
  /** The cell of one day. */
  renderItem: RenderSlot<Item>;
  /** Drawn over the cells while no item has a value. */
  renderEmptyState?: () => ReactNode;
  renderFooter?: () => ReactNode;
  /** Height of the cells in design units; 92 by default. */
  itemHeight?: number;
}

/** A header and a card with seven day cells that the caller draws. The caller's layout places both. */
export function LumetraMiniCalendar<Item>(props: LumetraMiniCalendarProps<Item>) {
  const borderColor = useLumetraTheme().themeValueProvider.getColor('barChartCommonColorLight10');
  const { isEmptyState } = useChartCoreValues(props);
  const slots = fitSeries(props, LumetraBarChartXAxisElementCount.Weekly);

  return (
    <>
      <LumetraMiniChartHeader {...props} />
      <ChartCard {...props} shadowOpacity={Math.min(scaleWidth(1), 1)}>
        <View style={[styles.row, { height: scaleHeight(props.itemHeight ?? 92) }]}>
          {slots.map((item, index) => (
            <View
              key={index}
              style={[styles.cell, index < slots.length - 1 && [styles.divided, { borderColor }]]}
            >
              {props.renderItem({ item, index, arr: slots })}
            </View>
          ))}
          {isEmptyState && <ChartOverlay>{props.renderEmptyState?.()}</ChartOverlay>}
        </View>
        {props.renderFooter?.()}
      </ChartCard>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: scaleHeight(12) },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  divided: { borderEndWidth: scaleWidth(1) },
});
