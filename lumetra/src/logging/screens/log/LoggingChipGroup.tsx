import { ScrollView, StyleSheet, View } from 'react-native';

import { LumetraChip, useChipRow } from '../../../components/chip';
import { type LumetraMargin, LumetraStyleFormatter } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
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

/** The tabs as a row of chips that keeps the selected one in its middle. */
export function LoggingChipGroup({
  data,
  selectedItemId,
  onSelect,
  margin,
  disabled,
}: LoggingChipGroupProps) {
  const { themeValueProvider } = useLumetraTheme();
  const { row, measure } = useChipRow({
    ids: data.map(({ id }) => id),
    selectedId: selectedItemId,
    edge: EDGE,
    gap: GAP,
  });

  function onCategorySelect(id: LumetraLoggingId) {
    if (!disabled && id !== selectedItemId) onSelect?.(id);
  }

  return (
    <ScrollView
      ref={row}
      horizontal
      scrollEnabled={!disabled}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.bar, LumetraStyleFormatter.formatMargin(margin)]}
      contentContainerStyle={styles.chips}
    >
      {data.map(({ id, text }) => (
        <View key={`loggingChip${id}`} onLayout={measure(id)}>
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
