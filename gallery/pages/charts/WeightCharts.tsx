/*
 * Draws weight charts with a goal, as separate frame and drawing layers, with one weight, without
 * data and while loading. The samples and calculators live at module level, so each render reuses
 * the same instances. Most charts take their common props from `shared`; the layered sample
 * instead passes its own data to the two parts.
 */
import {
  getWeekdays,
  LumetraMeasurementUnitSystem,
  LumetraWeightChart,
  LumetraWeightChartFrame,
  LumetraWeightChartSvg,
  scaleWidth,
  useLocalization,
  WeightChartCalculator,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { Page } from '../../parts/Page';
import { Section } from '../../parts/Section';

const { Imperial } = LumetraMeasurementUnitSystem;
/**
 * Used for both the calculators and the `chartHeight` props, which keeps the scale and the drawn
 * height equal.
 */
const HEIGHT = 140;
/**
 * The goal of 68 lies below the logged weights, the lowest of which is 70, so the scale has to
 * reach beyond the data.
 */
const WITH_GOAL = new WeightChartCalculator({
  chartHeight: HEIGHT,
  targetWeight: 68,
  rulerWeightTypeVisibilty: true,
});
/**
 * Has no target weight. The frame and the drawing in the layered sample share this instance, so
 * both work from one scale.
 */
const PLAIN = new WeightChartCalculator({ chartHeight: HEIGHT });
/** The third weight is 72 kg. */
const DETAILS = [
  { weight: 76 },
  {},
  { weight: 158.733, weightType: Imperial },
  { weight: 72.6 },
  { weight: 70 },
];
/**
 * The position is the day: index 1 puts 161.2 under the second column label. Zeros stand at
 * indexes 0 and 4, so removing one would move the later weights to the wrong day.
 */
const POUNDS = [0, 161.2, 160, 160.4, 0, 159];

export default function WeightCharts() {
  // The labels follow the page language and keep the order of `getWeekdays`, which the layered
  // sample relies on when it looks them up by index.
  const columnLabels = getWeekdays(useLocalization().languageTag).map((day) => day.shortName);
  const shared = { chartHeight: HEIGHT, columnLabels, currentWeight: 70, dateRangeTitle: 'This week' };
  return (
    <Page>
      <Section title="With a goal, a gap and a log in pounds">
        <View testID="card" style={styles.sample}>
          <LumetraWeightChart
            {...shared}
            calculator={WITH_GOAL}
            rulerWeightTypeVisibilty
            weightSummary={{ weightStatisticDetails: DETAILS }}
          />
        </View>
      </Section>
      <Section title="Frame and drawing of a past week, with tooltips">
        <View testID="layers" style={styles.sample}>
          <LumetraWeightChartFrame
            calculator={PLAIN}
            chartHeight={HEIGHT}
            data={POUNDS.map((weight, day) => ({ weight, label: columnLabels[day] }))}
            margin={{ top: scaleWidth(12) }}
          />
          <LumetraWeightChartSvg
            weightChartCalculator={PLAIN}
            weights={POUNDS}
            weightUnit={Imperial}
            margin={{ top: scaleWidth(15) }}
            isPast
          />
        </View>
      </Section>
      <Section title="One weight">
        <View style={styles.sample}>
          <LumetraWeightChart
            {...shared}
            calculator={PLAIN}
            weightSummary={{ weightStatisticDetails: [{ weight: 70 }] }}
          />
        </View>
      </Section>
      <Section title="Empty">
        <View style={styles.sample}>
          <LumetraWeightChart {...shared} calculator={PLAIN} />
        </View>
      </Section>
      <Section title="Loading">
        <LumetraWeightChart {...shared} calculator={PLAIN} loading />
      </Section>
    </Page>
  );
}

const styles = StyleSheet.create({ sample: { width: scaleWidth(295), alignSelf: 'center' } });
