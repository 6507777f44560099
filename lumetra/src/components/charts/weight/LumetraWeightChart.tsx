import { StyleSheet, View } from 'react-native';

import { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { LumetraPressable } from '../../../primitives';
import { useLocalization } from '../../../provider';
import { scaleHeight } from '../../../scaling';
import { LumetraUnitConverter } from '../../pickers/measurements/LumetraUnitConverter';
import { ChartOverlay, EMPTY_LABEL } from '../bars/barParts';
import { LumetraBarChartXAxisElementCount } from '../bars/LumetraBarChartXAxisElementCount';
import { LumetraGenericChartTitleAndLabel } from '../headers/LumetraGenericChartTitleAndLabel';
import { DRAWING_TOP, FRAME_TOP, FRAME_WIDTH, getRulerWidth } from './layout';
import { LumetraBarChartPlaceholder } from './LumetraBarChartPlaceholder';
import { LumetraGenericChartEmptyState } from './LumetraGenericChartEmptyState';
import { LumetraWeightChartFrame, type LumetraWeightChartFrameProps } from './LumetraWeightChartFrame';
import { LumetraWeightChartSvg } from './LumetraWeightChartSvg';
import { useWeightUnit } from './useWeightUnit';

interface WeightStatisticDetail {
  /** Absent or 0 for a day without a log. */
  weight?: number | null;
  /** The unit in which this weight is given; metric by default. */
  weightType?: LumetraMeasurementUnitSystem | null;
}

export interface LumetraWeightChartProps extends Omit<LumetraWeightChartFrameProps, 'data' | 'margin'> {
  /** One detail for each day column. */
  weightSummary?: { weightStatisticDetails?: readonly WeightStatisticDetail[] };
  onPress?: () => void;
  /** Shows a skeleton instead of the chart. */
  loading?: boolean;
  /** In the chart's unit. */
  currentWeight?: number;
  dateRangeTitle?: string;
  /** In the order of the details. */
  columnLabels: readonly string[];
}

/** The weights of some days as a line, under the date range and the current weight. */
export function LumetraWeightChart({
  weightSummary,
  onPress,
  loading,
  currentWeight,
  dateRangeTitle,
  columnLabels,
  ...frame
}: LumetraWeightChartProps) {
  const { localize, localizeNum } = useLocalization();
  const weightType = frame.weightType ?? LumetraMeasurementUnitSystem.Metric;
  const unit = useWeightUnit(weightType);

  if (loading) {
    return (
      <View style={{ height: scaleHeight(frame.chartHeight + 100) }}>
        <LumetraBarChartPlaceholder />
      </View>
    );
  }

  const weight = currentWeight ?? 0;
  const details = weightSummary?.weightStatisticDetails ?? [];
  const isEmpty = details.length === 0;
  const entries = isEmpty
    ? Array.from({ length: LumetraBarChartXAxisElementCount.Weekly }, () => ({ label: EMPTY_LABEL, weight }))
    : details.map((detail, column) => ({
        label: columnLabels[column],
        weight: LumetraUnitConverter.convertWeightToUnit({
          value: detail.weight ?? 0,
          currentUnit: detail.weightType ?? LumetraMeasurementUnitSystem.Metric,
          targetUnit: weightType,
        }),
      }));

  return (
    <LumetraPressable onPress={onPress} tabIndex={onPress ? 0 : -1}>
      <LumetraGenericChartTitleAndLabel
        upperLeftTitle={localize('graphComponent_dateRange_text')}
        upperRightTitle={localize('weightGraph_current_text')}
        data={entries}
        renderTopLeftLabel={() => dateRangeTitle ?? ''}
        upperRightLabelProps={{
          translationTemplate: `${localizeNum(weight)} ${unit}`,
          translationArguments: [weight],
        }}
      />
      <View style={styles.chart}>
        <LumetraWeightChartFrame {...frame} data={entries} margin={{ top: FRAME_TOP }} />
        <LumetraWeightChartSvg
          weightChartCalculator={frame.calculator}
          weights={entries.map((entry) => entry.weight)}
          weightUnit={weightType}
          margin={{ top: DRAWING_TOP }}
          isEmpty={isEmpty}
          disableTooltip
        />
        {isEmpty && (
          <ChartOverlay>
            <LumetraGenericChartEmptyState
              description={localize('weightGraph_emptyState_text')}
              margin={{ left: -getRulerWidth(frame.rulerWeightTypeVisibilty) }}
            />
          </ChartOverlay>
        )}
      </View>
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({ chart: { width: FRAME_WIDTH } });
