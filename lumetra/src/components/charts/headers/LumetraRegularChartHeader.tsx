import { StyleSheet, View } from 'react-native';

import { LumetraText } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { ChartTitle } from './ChartTitle';
import { ParsedChartLabel } from './ParsedChartLabel';
import type { ChartLabelProps } from './splitChartLabel';

interface LumetraRegularChartHeaderProps {
  upperLeftTitle?: string;
  upperLeftLabelProps?: ChartLabelProps;
  /** The label, or a function that returns it. */
  renderTopRightLabel?: string | (() => string);
}

/** The header of a chart that fills the screen's width. */
export function LumetraRegularChartHeader({
  upperLeftTitle,
  upperLeftLabelProps,
  renderTopRightLabel,
}: LumetraRegularChartHeaderProps) {
  const { themeValueProvider } = useLumetraTheme();
  return (
    <View style={styles.header}>
      <ChartTitle margin={undefined}>{upperLeftTitle}</ChartTitle>
      <View style={styles.row}>
        <View>
          {upperLeftLabelProps && (
            <ParsedChartLabel {...upperLeftLabelProps} color={themeValueProvider.getColor('textColor')} />
          )}
        </View>
        <LumetraText variant="headline3" alignSelf="center" flexShrink={1}>
          {typeof renderTopRightLabel === 'function' ? renderTopRightLabel() : renderTopRightLabel}
        </LumetraText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { marginVertical: scaleHeight(24), paddingHorizontal: scaleWidth(24) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
