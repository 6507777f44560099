import { ignoreDoublePress, isRightToLeft } from '@orlenta/platform';
import { useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, Platform, type ScrollView } from 'react-native';

import { SCREEN_WIDTH } from '../../scaling';
import { clamp } from '../../utilities/clamp';

interface ChipRow<Id> {
  ids: readonly Id[];
  selectedId?: Id;
  /** The space before the first chip and after the last one. */
  edge: number;
  gap: number;
}

/** The scroll offset that centres a chip. Nothing until every chip has been measured. */
function offsetOf(
  index: number,
  widths: readonly (number | undefined)[],
  { edge, gap }: Pick<ChipRow<unknown>, 'edge' | 'gap'>,
): number | undefined {
  if (index < 0 || widths.includes(undefined)) return undefined;
  const span = (chips: typeof widths) => chips.reduce<number>((sum, width = 0) => sum + width + gap, 0);
  const range = Math.max(2 * edge + span(widths) - gap - SCREEN_WIDTH, 0);
  const middle = edge + span(widths.slice(0, index)) + widths[index]! / 2;
  const fromStart = clamp(middle - SCREEN_WIDTH / 2, 0, range);
  if (!isRightToLeft) return fromStart;
  // Browsers measure negative offsets from the right edge; Android measures from the left edge.
  return Platform.OS === 'web' ? -fromStart : range - fromStart;
}

const FOLLOWS_SELECTION = !(isRightToLeft && Platform.OS === 'ios');

/**
 * Scrolls a horizontal row of chips so that the selected one is in its middle.
 *
 * @example
 * const { row, measure } = useChipRow({ ids, selectedId, edge: scaleWidth(16), gap: scaleWidth(8) });
 * <ScrollView ref={row} horizontal>{ids.map((id) => <View key={id} onLayout={measure(id)}>…</View>)}</ScrollView>
 */
export function useChipRow<Id extends PropertyKey>({ ids, selectedId, ...spaces }: ChipRow<Id>) {
  const row = useRef<ScrollView>(null);
  const hasScrolled = useRef(false);
  const [widths, setWidths] = useState<Partial<Record<Id, number>>>({});

  const offset = offsetOf(
    ids.findIndex((id) => id === selectedId),
    ids.map((id) => widths[id]),
    spaces,
  );
  useEffect(() => {
    if (offset === undefined || !FOLLOWS_SELECTION) return;
    // Another chip comes under the finger.
    ignoreDoublePress();
    row.current?.scrollTo({ x: offset, animated: hasScrolled.current });
    hasScrolled.current = true;
  }, [offset, selectedId]);

  const measure =
    (id: Id) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setWidths((known) => ({ ...known, [id]: layout.width }));
  return { row, measure };
}
