/*
 * Shows one week of sample values in four cards: a pressable bar chart, a calendar, a bar chart
 * without data and a bar chart in its loading state. The values pass through `useDays`, which
 * gives each a weekday name, and the cards read them by the `x` and `y` keys in `SERIES`. Presses
 * from the cards and their headers go through one `report`, and `presses` renders above the cards.
 */
import {
  LumetraBarChartPlaceholder,
  LumetraMiniBarChart,
  LumetraMiniBarChartCore,
  LumetraMiniCalendar,
  LumetraText,
  scaleHeight,
  useLocalization,
} from '@orlenta/lumetra';
import { View } from 'react-native';

import { Page } from '../../parts/Page';
import { useReports } from '../../parts/useReports';
import { BARS, SERIES, useDays } from './samples';

export default function WeekCards() {
  const { localizeNum } = useLocalization();
  const daysOf = useDays();
  const [report, presses] = useReports('presses');
  // Zero is falsy and 0.1 is truthy, so `hasMinBarHeight` from `BARS` gives false for the third
  // day and true for the fourth. The calendar draws '○' and '●' for the same two.
  const data = daysOf([4, 10, 0, 0.1, 7]);
  const titles = {
    upperLeftTitle: 'DATE RANGE',
    upperRightTitle: 'AVERAGE',
    renderTopLeftLabel: () => 'This week',
    upperRightLabelProps: { translationTemplate: localizeNum('4 min'), translationArguments: [4] },
  };
  // Spread into the first two cards, so both of their headers report 'all'.
  const header = { headerSeeAllText: 'SEE ALL', headerOnSeeAllPressed: () => report('all') };

  return (
    <Page>
      {presses}
      <LumetraMiniBarChart
        {...BARS}
        {...titles}
        {...header}
        headerTitle="Reading"
        data={data}
        yAxisValuePostfix="min"
        loading={false}
        onPress={() => report('card')}
      />
      <View>
        <LumetraMiniCalendar
          {...SERIES}
          {...titles}
          {...header}
          headerTitle="Mood"
          data={data}
          loading={false}
          itemHeight={64}
          renderItem={({ item }) => (
            <>
              <LumetraText variant="headline2" alignSelf="center">
                {item.minutes ? '●' : '○'}
              </LumetraText>
              <LumetraText variant="footnote2Regular" alignSelf="center">
                {item.name || '–'}
              </LumetraText>
            </>
          )}
          renderFooter={() => <View style={{ height: scaleHeight(16) }} />}
        />
      </View>
      <LumetraMiniBarChartCore {...BARS} {...titles} data={[]} loading={false} />
      <View testID="loading card">
        <LumetraMiniBarChartCore
          {...BARS}
          {...titles}
          data={data}
          onPress={() => report('loading card')}
          renderLoadingComponent={() => <LumetraBarChartPlaceholder />}
        />
      </View>
    </Page>
  );
}
