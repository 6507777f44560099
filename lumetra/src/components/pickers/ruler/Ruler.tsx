import { StyleSheet, View } from 'react-native';

import { useLumetraTheme } from '../../../provider';
import type { MeasurementItem } from '../measurements/MeasurementItem';
import { NORMAL_HEIGHT, SEGMENT_WIDTH, SNAP_SEGMENT, STEP_HEIGHT } from './rulerGeometry';

interface RulerProps {
  data: readonly MeasurementItem[];
  rulerWidth: number;
  /** Empty stretch before the first tick. */
  spacerWidth: number;
  step?: number;
}

/** The row of ticks. Each is placed by its index: stacked widths would be rounded and drift over thousands. */
export function Ruler({ data, rulerWidth, spacerWidth, step = 10 }: RulerProps) {
  const { themeValueProvider } = useLumetraTheme();
  const color = { borderColor: themeValueProvider.getColor('rulerSelectStepColor') };
  return (
    <View style={[styles.ruler, { width: rulerWidth }]}>
      {data.map((_, index) => (
        <View
          key={`rulerItem-${index}`}
          testID="stepView"
          style={[
            index % step ? styles.short : styles.long,
            color,
            { left: spacerWidth + index * SNAP_SEGMENT },
          ]}
        />
      ))}
    </View>
  );
}

const tick = {
  position: 'absolute',
  bottom: 0,
  width: SNAP_SEGMENT,
  borderLeftWidth: SEGMENT_WIDTH,
} as const;

const styles = StyleSheet.create({
  ruler: { height: STEP_HEIGHT, pointerEvents: 'none' },
  long: { ...tick, height: STEP_HEIGHT },
  short: { ...tick, height: NORMAL_HEIGHT },
});
