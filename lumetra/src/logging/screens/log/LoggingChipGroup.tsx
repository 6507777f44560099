import { isRightToLeft } from '@orlenta/platform';
import { useEffect, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';

import { LumetraChip } from '../../../components/chip';
import { type LumetraMargin, LumetraStyleFormatter } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { SCREEN_WIDTH, scaleHeight, scaleWidth } from '../../../scaling';
import { clamp } from '../../../utilities/clamp';
import type { LumetraLoggingId } from '../../data/LumetraLoggingId';

interface LoggingChipItem {
  id: LumetraLoggingId;
  text: string;
}

interface LoggingChipGroupProps {
  data: readonly LoggingChipItem[];
  selectedItemId?: LumetraLoggingId;
  onSelect?: (id: LumetraLoggingId) => void;
  margin?: LumetraMargin;
  disabled?: boolean;
}

const EDGE = scaleWidth(24);
const GAP = scaleWidth(8);

/** The scroll offset that centres a chip. Nothing until every chip has been measured. */
function offsetOf(index: number, widths: readonly (number | undefined)[]): number | undefined {
  if (index < 0 || widths.includes(undefined)) return undefined;
  const span = (chips: typeof widths) => chips.reduce<number>((sum, width = 0) => sum + width + GAP, 0);
  const range = Math.max(2 * EDGE + span(widths) - GAP - SCREEN_WIDTH, 0);
  const middle = EDGE + span(widths.slice(0, index)) + widths[index]! / 2;
  const fromStart = clamp(middle - SCREEN_WIDTH / 2, 0, range);
  if (!isRightToLeft) return fromStart;
  // Browsers measure negative offsets from the right edge; Android measures from the left edge.
  return Platform.OS === 'web' ? -fromStart : range - fromStart;
}

const FOLLOWS_SELECTION = !(isRightToLeft && Platform.OS === 'ios');

/** The tabs as a row of chips that keeps the selected one in its middle. */
export function LoggingChipGroup({
  data,
  selectedItemId,
  onSelect,
  margin,
  disabled,
}: LoggingChipGroupProps) {
  const { themeValueProvider } = useLumetraTheme();
  const bar = useRef<ScrollView>(null);
  const hasScrolled = useRef(false);
  const [widths, setWidths] = useState<Partial<Record<LumetraLoggingId, number>>>({});

  const offset = offsetOf(
    data.findIndex(({ id }) => id === selectedItemId),
    data.map(({ id }) => widths[id]),
  );
  useEffect(() => {
    if (offset === undefined || !FOLLOWS_SELECTION) return;
    bar.current?.scrollTo({ x: offset, animated: hasScrolled.current });
    hasScrolled.current = true;
  }, [offset, selectedItemId]);

  function onCategorySelect(id: LumetraLoggingId) {
    if (!disabled && id !== selectedItemId) onSelect?.(id);
  }

  return (
    <ScrollView
      ref={bar}
      horizontal
      scrollEnabled={!disabled}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.bar, LumetraStyleFormatter.formatMargin(margin)]}
      contentContainerStyle={styles.chips}
    >
      {data.map(({ id, text }) => (
        <View
          key={`loggingChip${id}`}
          onLayout={({ nativeEvent: { layout } }) => setWidths((known) => ({ ...known, [id]: layout.width }))}
        >
          <LumetraChip
            text={text}
            active={id === selectedItemId}
            onPress={() => onCategorySelect(id)}
            borderStyle={{ borderRadius: scaleWidth(16) }}
            paddingStyle={{ paddingHorizontal: scaleWidth(12), paddingVertical: scaleHeight(4) }}
            activeBackgroundColor={themeValueProvider.getColor('miradelSecondary800')}
            inactiveBackgroundColor={themeValueProvider.getColor('miradelSecondary50')}
            activeContentColor={themeValueProvider.getColor('globalUiOpacityWhite')}
            inactiveContentColor={themeValueProvider.getColor('textColor')}
          />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  chips: { paddingHorizontal: EDGE, paddingVertical: scaleHeight(24), gap: GAP },
});
