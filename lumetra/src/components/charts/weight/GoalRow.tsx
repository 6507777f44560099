import { StyleSheet, View } from 'react-native';

import { LumetraText } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleWidth } from '../../../scaling';
import { GOAL_LINE_HEIGHT } from './layout';

const ROW_HEIGHT = scaleWidth(30);

/** A line across the chart between the word for goal and its weight. `y` is the middle of the line. */
export function GoalRow({ y, weightText }: { y: number; weightText: string }) {
  const { themeValueProvider } = useLumetraTheme();
  const { localize } = useLocalization();
  const color = themeValueProvider.getColor('globalUiSystemSuccess');
  const box = { backgroundColor: themeValueProvider.getColor('weightChartTextBoxBackgroundColor') };
  return (
    <View style={[styles.row, { top: y - ROW_HEIGHT / 2 }]}>
      <View style={[styles.label, box]}>
        <LumetraText variant="captionMiniBold" color={color}>
          {localize('weightGraph_goal_text')}
        </LumetraText>
      </View>
      <View testID="weightGoalLine" style={[styles.line, { backgroundColor: color }]} />
      <View style={[styles.weight, box]}>
        <LumetraText
          variant="footnote1SemiBold"
          color={color}
          alignSelf="stretch"
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {weightText}
        </LumetraText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    start: 0,
    end: 0,
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'none',
  },
  label: { paddingHorizontal: scaleWidth(8) },
  line: { flex: 1, height: GOAL_LINE_HEIGHT },
  weight: { width: scaleWidth(56), paddingStart: scaleWidth(8) },
});
