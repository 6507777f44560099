/*
 * Draws a weekly bar chart that can be paged back through three sample weeks, and below it a fixed
 * chart of twelve months. The index back selects an entry of WEEKS, from which the switcher's
 * title, the totals and the bars are all derived, so they change together. Stepping is bounded
 * only by the disabled state of the switcher's two buttons.
 */
import {
  LumetraBarChartXAxisElementCount,
  LumetraBarTooltip,
  LumetraRegularBarChartCore,
  LumetraRegularChartHeader,
  LumetraText,
  LumetraTimePeriodSwitcher,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BARS, useDays } from './samples';

/**
 * Ordered from newest to oldest, so a higher index lies further back. The entries differ in length
 * on purpose of the display: ten values including a 0, three values, and none, which gives the
 * chart an empty data set.
 */
const WEEKS = [
  { title: 'This week', hours: 7, values: [90, 90, 90, 40, 100, 0, 50, 1, 75, 62] },
  { title: 'Last week, which was short', hours: 12, values: [3, 1, 2] },
  { title: 'Before that', hours: 0, values: [] },
];
const MARGIN = { horizontal: scaleWidth(16) };

export default function BarCharts() {
  const { localizeNum } = useLocalization();
  const daysOf = useDays();
  const [back, setBack] = useState(0);
  // The assertion holds because back starts at 0 and the buttons are disabled at 0 and at
  // WEEKS.length - 1, which is 2 here.
  const { title, hours, values } = WEEKS[back]!;
  // Pairs a finished text with its raw arguments; for the second week that is "12 h 30 min" with
  // [12, 30]. The header and the chart's first label share this object, so they show the same
  // total.
  const total = { translationTemplate: localizeNum(`${hours} h 30 min`), translationArguments: [hours, 30] };
  const goal = { translationTemplate: localizeNum('+12 %'), translationArguments: ['+12'] };

  // In the yearly data the month index is raised by one, giving names from "1" to "12". The fourth
  // month is null, meaning no value, which is distinct from the 0 among the weekly values.
  return (
    <ScrollView>
      <LumetraRegularChartHeader
        upperLeftTitle="TOTAL"
        upperLeftLabelProps={total}
        renderTopRightLabel="Reading"
      />
      <LumetraTimePeriodSwitcher
        timePeriod={title}
        disableBack={back === WEEKS.length - 1}
        disableForward={back === 0}
        onBackPress={() => setBack(back + 1)}
        onForwardPress={() => setBack(back - 1)}
      />
      <View testID="week" style={styles.week}>
        <LumetraRegularBarChartCore
          {...BARS}
          data={daysOf(values)}
          margin={MARGIN}
          titleLabelData={[
            { title: 'TOTAL', labelProps: total },
            { title: 'CHANGE', labelProps: goal },
          ]}
          renderTooltip={(value) => <LumetraBarTooltip text={localizeNum(`${value} min`)} />}
          renderLegend={() => (
            <LumetraText variant="footnote1Regular" alignSelf="center">
              Minutes a day
            </LumetraText>
          )}
        />
      </View>
      <View style={styles.year}>
        <LumetraRegularBarChartCore
          {...BARS}
          data={[8, 12, 9, null, 14, 20, 24, 18, 11, 16, 7, 10].map((minutes, month) => ({
            name: `${month + 1}`,
            minutes,
          }))}
          numElementsXAxis={LumetraBarChartXAxisElementCount.Yearly}
          renderXAxisValue={localizeNum}
          yAxisValuePostfix="h"
          margin={MARGIN}
        />
      </View>
    </ScrollView>
  );
}

/**
 * Content of a ScrollView gets no height from its parent, so each chart is given a fixed one.
 */
const styles = StyleSheet.create({
  week: { height: scaleHeight(380) },
  year: { height: scaleHeight(220), marginTop: scaleHeight(16) },
});
