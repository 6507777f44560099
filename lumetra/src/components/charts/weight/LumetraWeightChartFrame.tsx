import { StyleSheet, View } from 'react-native';

import type { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { type LumetraMargin, LumetraStyleFormatter, LumetraText } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { LumetraContainer } from '../../container';
import { MAIN_RULLER_INDICATOR_COUNT, RULER_INDICATOR_TOP, SUB_RULLER_INDICATOR_COUNT } from './constants';
import { BIG_MARK_HEIGHT, FRAME_WIDTH, getRulerWidth } from './layout';
import { useWeightUnit } from './useWeightUnit';
import type { WeightChartCalculator } from './WeightChartCalculator';

export interface LumetraWeightChartFrameProps {
  margin?: LumetraMargin;
  /** One entry for each day column. */
  data: readonly { label?: string; weight: number }[];
  calculator: WeightChartCalculator;
  /** Metric by default. */
  weightType?: LumetraMeasurementUnitSystem;
  /** Height of the ruler in design units. */
  chartHeight: number;
  /** Shows the unit after every label of the ruler. */
  rulerWeightTypeVisibilty?: boolean;
}

const MARKS_PER_STEP = SUB_RULLER_INDICATOR_COUNT + 1;
const MARK_GAPS = (MAIN_RULLER_INDICATOR_COUNT - 1) * MARKS_PER_STEP;
const LABEL = { variant: 'footnote2Regular', allowFontScaling: false, numberOfLines: 1 } as const;

/** The day columns and the weight ruler behind the weight line. */
export function LumetraWeightChartFrame(props: LumetraWeightChartFrameProps) {
  const { data, calculator, chartHeight, rulerWeightTypeVisibilty: showsUnit } = props;
  const { themeValueProvider } = useLumetraTheme();
  const { localizeNum } = useLocalization();
  const unit = useWeightUnit(props.weightType);
  const lineColor = themeValueProvider.getColor('globalUiCoolGray100');
  const markSpacing = scaleHeight(chartHeight) / MARK_GAPS;
  const steps = calculator.calculateRulerSteps(data.map(({ weight }) => weight));

  return (
    <LumetraContainer
      style={[
        styles.frame,
        { height: scaleHeight(chartHeight + 36) },
        LumetraStyleFormatter.formatMargin(props.margin),
      ]}
    >
      {Array.from({ length: calculator.numberOfViewableColumns }, (_, column) => (
        <View key={column} style={[styles.column, { width: calculator.columnWidth, borderColor: lineColor }]}>
          <LumetraText
            {...LABEL}
            color={themeValueProvider.getColor('globalUiCoolGray500')}
            alignSelf="stretch"
            textAlign="center"
            adjustsFontSizeToFit
          >
            {data[column]?.label}
          </LumetraText>
        </View>
      ))}
      <View style={[styles.ruler, { width: getRulerWidth(showsUnit) }]}>
        {Array.from({ length: MARK_GAPS + 1 }, (_, mark) => (
          <View
            key={mark}
            testID="weightRulerMark"
            style={[
              mark % MARKS_PER_STEP ? styles.smallMark : styles.bigMark,
              { top: mark * markSpacing, backgroundColor: lineColor },
            ]}
          />
        ))}
        {steps.map((step, index) => (
          <View
            key={index}
            style={[styles.step, { top: index * MARKS_PER_STEP * markSpacing - RULER_INDICATOR_TOP }]}
          >
            <LumetraText {...LABEL} color={themeValueProvider.getColor('dark40')} alignSelf="flex-end">
              {localizeNum(Number(step.toFixed(1))) + (showsUnit ? unit : '')}
            </LumetraText>
          </View>
        ))}
      </View>
    </LumetraContainer>
  );
}

const mark = (width: number, height: number) =>
  ({ position: 'absolute', end: -width, width, height }) as const;

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', width: FRAME_WIDTH },
  column: { justifyContent: 'flex-end', borderEndWidth: 1 },
  ruler: { marginTop: RULER_INDICATOR_TOP },
  bigMark: mark(scaleWidth(6), BIG_MARK_HEIGHT),
  smallMark: mark(scaleWidth(4), scaleWidth(1)),
  // A long unit overflows into the last column instead of being truncated.
  step: { position: 'absolute', start: scaleWidth(-24), end: scaleWidth(2) },
});
