import { isRightToLeft } from '@orlenta/platform';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Circle, Polyline, Svg } from 'react-native-svg';

import type { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { type LumetraMargin, LumetraPressable, LumetraStyleFormatter } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { TOOLTIP_HEIGHT, TOOLTIP_WIDTH } from './constants';
import { GoalRow } from './GoalRow';
import { HEADROOM } from './layout';
import { Tooltip } from './Tooltip';
import { useWeightUnit } from './useWeightUnit';
import type { WeightChartCalculator } from './WeightChartCalculator';

interface LumetraWeightChartSvgProps {
  weightChartCalculator: WeightChartCalculator;
  /** One for each day column. A weight of 0 gets no marker. */
  weights: readonly number[];
  /** When given, only days with an identifier get a marker. */
  ids?: readonly (string | number | null | undefined)[];
  margin?: LumetraMargin;
  /** Metric by default. */
  weightUnit?: LumetraMeasurementUnitSystem;
  /** No tooltip starts before this offset; 0 by default. */
  minTooltipX?: number;
  /** Draws only the goal. */
  isEmpty?: boolean;
  /** Also lets presses through to what is around the drawing. */
  disableTooltip?: boolean;
  /** Continues the line past its last point. */
  isPast?: boolean;
}

const STROKE_WIDTH = scaleWidth(2);
const MARKER_RADIUS = scaleWidth(4);
const PAST_EXTENSION = scaleWidth(100);

/** The weight line with its markers, tooltips and goal. It covers its parent, which holds the frame. */
export function LumetraWeightChartSvg(props: LumetraWeightChartSvgProps) {
  const { weightChartCalculator: calculator, weights, ids, disableTooltip } = props;
  const { themeValueProvider } = useLumetraTheme();
  const { localizeNum } = useLocalization();
  const unit = useWeightUnit(props.weightUnit);
  const [selectedColumn, setSelectedColumn] = useState<number>();
  const stroke = themeValueProvider.getColor('weightChartStrokeColor');

  const points = props.isEmpty
    ? []
    : calculator.calculateSvgCoodinates(weights).map(({ x, y }, column) => ({ column, x, y: y + HEADROOM }));
  const markers = points
    .filter(({ column }) => weights[column] && (!ids || (ids[column] ?? '') !== ''))
    .map((point) => ({ ...point, title: `${localizeNum(weights[point.column]!.toFixed(1))} ${unit}` }));
  const first = points[0];
  const last = points.at(-1);
  const line = [
    ...(first ? [{ x: 0, y: first.y }] : []),
    ...points,
    ...(last && props.isPast ? [{ x: last.x + PAST_EXTENSION, y: last.y }] : []),
  ];
  const touchRadius = calculator.columnWidth / 2;

  return (
    <View
      style={[
        styles.area,
        LumetraStyleFormatter.formatMargin(props.margin),
        disableTooltip && styles.untouchable,
      ]}
    >
      {!disableTooltip && (
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={() => setSelectedColumn(undefined)}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View aria-hidden style={[styles.drawing, styles.untouchable]}>
        <Svg width={calculator.svgWidth} height={calculator.svgHeight + 2 * HEADROOM} fill="none">
          {first && (
            <Polyline
              points={line.map(({ x, y }) => `${x},${y}`).join(' ')}
              fill="none"
              stroke={stroke}
              strokeWidth={STROKE_WIDTH}
              strokeLinejoin="round"
            />
          )}
          {markers.map(({ column, x, y }) => (
            <Circle
              key={column}
              cx={x}
              cy={y}
              r={MARKER_RADIUS}
              fill={themeValueProvider.getColor('globalUiOpacityWhite')}
              stroke={stroke}
              strokeWidth={STROKE_WIDTH}
            />
          ))}
        </Svg>
      </View>
      {calculator.targetWeight !== undefined && (
        <GoalRow
          y={calculator.calculateTargetYCoordinate(weights) + HEADROOM}
          weightText={`${localizeNum(calculator.targetWeight)} ${unit}`}
        />
      )}
      {!disableTooltip &&
        markers.flatMap(({ column, x, y, title }) => [
          <LumetraPressable
            key={`point ${column}`}
            accessibilityLabel={title}
            onPress={() => setSelectedColumn(column)}
            style={{
              position: 'absolute',
              start: x - touchRadius,
              top: y - touchRadius,
              padding: touchRadius,
              borderRadius: touchRadius,
            }}
          />,
          <Tooltip
            key={`tooltip ${column}`}
            visible={column === selectedColumn}
            title={title}
            x={x - TOOLTIP_WIDTH / 2}
            y={y - HEADROOM - TOOLTIP_HEIGHT / 2 - scaleHeight(7)}
            minTooltipX={props.minTooltipX}
          />,
        ])}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, top: -HEADROOM },
  drawing: { alignSelf: 'flex-start', transform: [{ scaleX: isRightToLeft ? -1 : 1 }] },
  untouchable: { pointerEvents: 'none' },
});
