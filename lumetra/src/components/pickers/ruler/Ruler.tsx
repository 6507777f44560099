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
  /** Only the ticks from this index up to `endIndex`, which is excluded, are drawn. */
  startIndex: number;
  endIndex: number;
}

function Tick({ isLong, left }: { isLong: boolean; left: number }) {
  const borderColor = useLumetraTheme().themeValueProvider.getColor('rulerSelectStepColor');
  return <View testID="stepView" style={[isLong ? styles.long : styles.short, { borderColor, left }]} />;
}

/** The row of ticks. Each is placed by its index, so the row keeps its length whichever are drawn. */
export function Ruler({ data, rulerWidth, spacerWidth, step = 10, startIndex, endIndex }: RulerProps) {
  const indexes = data.slice(startIndex, endIndex).map((_, place) => startIndex + place);
  return (
    <View style={[styles.ruler, { width: rulerWidth }]}>
      {indexes.map((index) => (
        <Tick
          key={`rulerItem-${index}`}
          isLong={index % step === 0}
          left={spacerWidth + index * SNAP_SEGMENT}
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
