import { systemName } from '@orlenta/platform';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { type ColorValue, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';

import { useHapticFeedback } from '../../../hooks/haptics';
import { type LumetraMargin, LumetraStyleFormatter } from '../../../primitives';
import { scaleHeight } from '../../../scaling';
import type { MeasurementItem } from '../measurements/MeasurementItem';
import { useSnapScroll } from '../scrolling/useSnapScroll';
import { Ruler, type RulerRef } from './Ruler';
import { RulerFace, type RulerFaceRef } from './RulerFace';
import { SEGMENT_WIDTH, SNAP_SEGMENT } from './rulerGeometry';

export interface LumetraRulerSelectRef {
  /** The entry under the mark. After a change of `data` it is the old list's until the ruler moves. */
  getCurrentData(): MeasurementItem;
  /** Jumps to an entry and reports it. Throws for an index outside the list. */
  setIndex(index: number): void;
  /** Stops a ruler that still moves, and returns the entry under the mark. */
  settle(): MeasurementItem;
}

export interface LumetraRulerSelectProps {
  ref?: Ref<LumetraRulerSelectRef>;
  /** One tick for each entry. Must not be empty. */
  data: readonly MeasurementItem[];
  width: number;
  margin?: LumetraMargin;
  /** Called once for each drag, when the ruler has settled, and immediately for a key press. */
  onSelect?: (item: MeasurementItem) => void;
  /** Entries from one long tick to the next; 10 by default. */
  step?: number;
  /** Shown under the value. */
  unit?: string;
  /** The ruler's screen-reader label; the unit by default. */
  accessibilityLabel?: string;
  onMomentumScrollBegin?: ScrollViewProps['onMomentumScrollBegin'];
  /** The theme's "rulerSelectSelectedValueColor" by default. */
  selectedValueColor?: ColorValue;
  /** Read at mount only. */
  initialIndex?: number;
}

/**
 * A ruler that scrolls under a fixed mark, from left to right in every language.
 *
 * @example
 * <LumetraRulerSelect data={ages} width={SCREEN_WIDTH} step={5} unit="years" onSelect={({ value }) => setAge(value)} />
 */
export function LumetraRulerSelect({
  ref,
  data,
  width,
  margin,
  onSelect,
  unit,
  accessibilityLabel,
  onMomentumScrollBegin,
  selectedValueColor,
  initialIndex = 0,
  step,
}: LumetraRulerSelectProps) {
  const haptics = useHapticFeedback();
  const face = useRef<RulerFaceRef>(null);
  const ticks = useRef<RulerRef>(null);
  const current = useRef(data[initialIndex]!);

  const { scroller, controlProps, scrollProps } = useSnapScroll({
    horizontal: true,
    count: data.length,
    stride: SNAP_SEGMENT,
    initialIndex,
    onPass: (index) => {
      const item = data[index]!;
      ticks.current?.drawAround(index);
      if (item.value === current.current.value) return;
      haptics.triggerSelection();
      current.current = item;
      face.current?.show(item);
    },
    onRest: (index) => onSelect?.(data[index]!),
  });

  useImperativeHandle(ref, () => ({
    getCurrentData: () => current.current,
    setIndex: (index) => {
      if (index >= data.length) throw new Error('Out of bounds. Data length is equal or less than index');
      if (index < 0) throw new Error('index cannot be less than 0');
      scroller.jumpTo(index);
      onSelect?.(data[index]!);
    },
    settle: () => data[scroller.settle()]!,
  }));

  return (
    <View
      testID="containerView"
      style={[styles.container, { width }, LumetraStyleFormatter.formatMargin(margin)]}
    >
      <RulerFace
        ref={face}
        initialItem={data[initialIndex]!}
        unit={unit}
        valueColor={selectedValueColor}
        controlProps={{
          ...controlProps,
          'aria-label': accessibilityLabel ?? unit,
          'aria-valuemin': data[0]!.value,
          'aria-valuemax': data.at(-1)!.value,
        }}
      >
        <ScrollView
          {...scrollProps}
          bounces={false}
          onMomentumScrollBegin={onMomentumScrollBegin}
          contentContainerStyle={styles.ticks}
        >
          <Ruler
            ref={ticks}
            data={data}
            step={step}
            rulerWidth={width - SEGMENT_WIDTH + data.length * SNAP_SEGMENT}
            spacerWidth={(width - SEGMENT_WIDTH) / 2}
            initialIndex={initialIndex}
          />
        </ScrollView>
      </RulerFace>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    height: scaleHeight(172),
    alignSelf: 'center',
    top: systemName === 'android' ? scaleHeight(20) : 0,
  },
  ticks: { alignItems: 'flex-end' },
});
