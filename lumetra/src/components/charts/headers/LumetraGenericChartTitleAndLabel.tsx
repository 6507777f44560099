import { StyleSheet, View } from 'react-native';

import { LumetraText } from '../../../primitives';
import { ChartTitle } from './ChartTitle';
import { ParsedChartLabel, type ParsedChartLabelProps } from './ParsedChartLabel';

export interface ChartTitleAndLabelProps<Data> {
  upperLeftTitle?: string;
  /** Aligned to the start of its row when there is no left title. */
  upperRightTitle?: string;
  /** Passed to `renderTopLeftLabel`. */
  data: Data;
  renderTopLeftLabel?: (data: Data) => string;
  upperRightLabelProps?: ParsedChartLabelProps;
}

/** Two small titles over two labels, at the top of a chart card. */
export function LumetraGenericChartTitleAndLabel<Data>(props: ChartTitleAndLabelProps<Data>) {
  const { upperLeftTitle, upperRightTitle, data, renderTopLeftLabel, upperRightLabelProps } = props;
  return (
    <>
      <View style={styles.row}>
        <ChartTitle>{upperLeftTitle}</ChartTitle>
        <ChartTitle>{upperRightTitle}</ChartTitle>
      </View>
      <View style={styles.row}>
        <View style={styles.label}>
          {renderTopLeftLabel && <LumetraText variant="headline3">{renderTopLeftLabel(data)}</LumetraText>}
        </View>
        {upperRightLabelProps && <ParsedChartLabel {...upperRightLabelProps} />}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { flexShrink: 1 },
});
