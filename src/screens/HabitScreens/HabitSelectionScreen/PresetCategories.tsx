import type { HabitPreset } from '@orlenta/contract';
import { LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import { CheckboxItem } from '#/components/CheckboxItem';
import { mirroredInRtl } from '#/components/mirroredInRtl';
import { RetryView } from '#/components/QueryStates';
import { useQuery } from '#/hooks';
import { GetHabitPresetsQuery } from '#/services/habits/queries/habitQueries';

interface PresetCategoriesProps {
  selectedPreset?: HabitPreset;
  onPresetPress: (preset: HabitPreset) => void;
}

/** The server's habit presets, grouped by category. */
export function PresetCategories({ selectedPreset, onPresetPress }: PresetCategoriesProps) {
  const { data: presets, hasFailed, retry } = useQuery(new GetHabitPresetsQuery());

  if (!presets && hasFailed) return <RetryView onRetry={retry} />;
  if (!presets) {
    return (
      <LottieAnimation
        source={AppAnimations.habitSelectionSkeleton}
        autoPlay
        loop
        style={[styles.loading, mirroredInRtl]}
      />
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
  category: { marginTop: scaleHeight(32) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleWidth(8), marginTop: scaleHeight(12) },
});
