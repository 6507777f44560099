import {
  arrowKeys,
  type LocalizationKey,
  LumetraChip,
  scaleWidth,
  useChipRow,
  useLocalization,
} from '@orlenta/lumetra';
import { ScrollView, StyleSheet, View } from 'react-native';

import HourglassSticker from '#/assets/illustrations/HourglassSticker';
import { useTypedLumetraTheme } from '#/hooks';

import { HabitListFilter } from './habitListFilter';

const FILTERS = Object.values(HabitListFilter);

const TEXT_KEYS: Record<HabitListFilter, LocalizationKey> = {
  [HabitListFilter.ALL]: 'habitListScreen_habits_filter_1_title_text',
  [HabitListFilter.NO_REPEAT]: 'habitListScreen_habits_filter_2_title_text',
  [HabitListFilter.DAILY]: 'habitListScreen_habits_filter_3_title_text',
  [HabitListFilter.WEEKLY]: 'habitListScreen_habits_filter_4_title_text',
  [HabitListFilter.MONTHLY]: 'habitListScreen_habits_filter_5_title_text',
  [HabitListFilter.EXPIRED_HABITS]: 'habitListScreen_habits_filter_6_title_text',
};

const EDGE = scaleWidth(16);
const GAP = scaleWidth(8);

const Hourglass = () => <HourglassSticker width={scaleWidth(21)} height={scaleWidth(20)} />;

export function FilterChips({
  filter,
  onChange,
}: {
  filter: HabitListFilter;
  onChange: (filter: HabitListFilter) => void;
}) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  const { row, measure } = useChipRow({
    ids: FILTERS,
    selectedId: filter,
    edge: EDGE,
    gap: GAP,
  });
  return (
    <View
      role="radiogroup"
      aria-label={localize('habitListScreen_title_text')}
      {...arrowKeys()}
      style={styles.row}
    >
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        {FILTERS.map((id) => (
          // Side by side, chips would align by baseline, which the hourglass shifts.
          <View key={id} onLayout={measure(id)}>
            <LumetraChip
              role="radio"
              text={localize(TEXT_KEYS[id])}
              textVariant="body2Medium"
              textAlignSelf="center"
              active={id === filter}
              Icon={id === filter && id === HabitListFilter.EXPIRED_HABITS ? Hourglass : undefined}
              activeBackgroundColor={getColor('globalBrandVeloraBlue')}
              inactiveBackgroundColor={getColor('globalUiCoolGray50')}
              paddingStyle={{ paddingVertical: scaleWidth(8), paddingHorizontal: scaleWidth(14) }}
              onPress={() => onChange(id)}
            />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  chips: {
    gap: GAP,
    paddingTop: scaleWidth(16),
    paddingBottom: scaleWidth(8),
    paddingHorizontal: EDGE,
  },
});
