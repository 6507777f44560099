import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLumetraTheme } from '../../../provider';
import type { MeasurementItem } from '../measurements/MeasurementItem';
import { NORMAL_HEIGHT, SEGMENT_WIDTH, SNAP_SEGMENT, STEP_HEIGHT } from './rulerGeometry';

export interface RulerRef {
  /** Tells which entry is under the mark. */
  drawAround(index: number): void;
}

interface RulerProps {
  ref?: Ref<RulerRef>;
  data: readonly MeasurementItem[];
  rulerWidth: number;
  /** Empty stretch before the first tick; half of the visible width. */
  spacerWidth: number;
  step?: number;
  /** The entry under the mark at mount. */
  initialIndex?: number;
}

const TICKS_PER_PAGE = 10;
/** Pages drawn beyond each edge, so that a fling shows no gap before the next render. */
const OVERSCAN_PAGES = 2;

const toPage = (index: number) => Math.floor(index / TICKS_PER_PAGE);

interface TickPageProps {
  page: number;
  /** Entries of the whole ruler. */
  count: number;
  step: number;
  spacerWidth: number;
}

function TickPage({ page, count, step, spacerWidth }: TickPageProps) {
  const borderColor = useLumetraTheme().themeValueProvider.getColor('rulerSelectStepColor');
  return Array.from({ length: TICKS_PER_PAGE }, (_, place) => page * TICKS_PER_PAGE + place)
    .filter((index) => index >= 0 && index < count)
    .map((index) => (
      <View
        key={`rulerItem-${index}`}
        testID="stepView"
        style={[
          index % step === 0 ? styles.long : styles.short,
          { borderColor, left: spacerWidth + index * SNAP_SEGMENT },
        ]}
      />
    ));
}

/**
 * The row of ticks. Thousands of views make every frame slow, so only the pages of ticks near the mark are drawn.
 * Each tick is placed by its index, so the row keeps its length whichever are drawn.
 */
export function Ruler({ ref, data, rulerWidth, spacerWidth, step = 10, initialIndex = 0 }: RulerProps) {
  const [middlePage, setMiddlePage] = useState(toPage(initialIndex));
  useImperativeHandle(ref, () => ({ drawAround: (index) => setMiddlePage(toPage(index)) }), []);

  const reach = Math.ceil(spacerWidth / SNAP_SEGMENT / TICKS_PER_PAGE) + OVERSCAN_PAGES;
  const pages = Array.from({ length: 2 * reach + 1 }, (_, place) => middlePage - reach + place);
  return (
    <View style={[styles.ruler, { width: rulerWidth }]}>
      {pages.map((page) => (
        <TickPage key={page} page={page} count={data.length} step={step} spacerWidth={spacerWidth} />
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
