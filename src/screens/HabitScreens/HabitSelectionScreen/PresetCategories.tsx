import type { HabitPreset } from '@orlenta/contract';
import { LumetraButton, LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import { CheckboxItem } from '#/components/CheckboxItem';

import { useHabitPresets } from './useHabitPresets';

interface PresetCategoriesProps {
  selectedPreset?: HabitPreset;
  onPresetPress: (preset: HabitPreset) => void;
}

/** What the server offers to start from, a category at a time. */
export function PresetCategories({ selectedPreset, onPresetPress }: PresetCategoriesProps) {
  const { localize } = useLocalization();
  const { presets, hasFailed, retry } = useHabitPresets();

  if (!presets && hasFailed) {
    return (
      <View style={styles.retry}>
        <LumetraButton
          size="small"
          variant="flex"
          title={localize('global_connectionErrorScreen_button_text')}
          onPress={retry}
        />
      </View>
    );
  }
  if (!presets) {
    return (
      <LottieAnimation source={AppAnimations.habitSelectionSkeleton} autoPlay loop style={styles.loading} />
    );
  }
  return Object.entries(presets).map(([category, habits]) => (
    <View key={category} style={styles.category}>
      <LumetraText variant="headline2">{category}</LumetraText>
      <View style={styles.chips}>
        {habits.map((preset) => (
          <CheckboxItem
            key={preset.id}
            emoji={preset.symbol}
            text={preset.title}
            active={preset.id === selectedPreset?.id}
            onPress={() => onPresetPress(preset)}
          />
        ))}
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  loading: { width: '100%', aspectRatio: 327 / 604, marginTop: scaleHeight(32) },
  retry: { flexDirection: 'row', justifyContent: 'center', marginTop: scaleHeight(32) },
  category: { marginTop: scaleHeight(32) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleWidth(8), marginTop: scaleHeight(12) },
});
