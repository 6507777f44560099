import type { HabitPreset } from '@orlenta/contract';
import { arrowKeys, LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import { CheckboxItem } from '#/components/CheckboxItem';
import { mirroredInRtl } from '#/components/mirroredInRtl';
import { QueryView } from '#/components/QueryStates';
import { useQuery } from '#/hooks';
import { GetHabitPresetsQuery } from '#/services/habits/queries/habitQueries';

interface PresetCategoriesProps {
  selectedPreset?: HabitPreset;
  onPresetPress: (preset: HabitPreset) => void;
}

/** The server's habit presets, grouped by category. */
export function PresetCategories({ selectedPreset, onPresetPress }: PresetCategoriesProps) {
  const { localize } = useLocalization();
  const presets = useQuery(new GetHabitPresetsQuery());

  const renderCategories = (categories: Record<string, HabitPreset[]>) => (
    <View
      role="radiogroup"
      aria-label={localize('addHabitScreen_description_text')}
      {...arrowKeys({ isChoosing: false })}
    >
      {Object.entries(categories).map(([category, habits]) => (
        <View key={category} style={styles.category}>
          <LumetraText headingLevel={3} variant="headline2">
            {category}
          </LumetraText>
          <View style={styles.chips}>
            {habits.map((preset) => (
              <CheckboxItem
                key={preset.id}
                role="radio"
                emoji={preset.symbol}
                text={preset.title}
                active={preset.id === selectedPreset?.id}
                onPress={() => onPresetPress(preset)}
              />
            ))}
          </View>
        </View>
      ))}
    </View>
  );
  return (
    <QueryView
      query={presets}
      skeleton={
        <LottieAnimation
          source={AppAnimations.habitSelectionSkeleton}
          autoPlay
          loop
          style={[styles.loading, mirroredInRtl]}
        />
      }
    >
      {renderCategories}
    </QueryView>
  );
}

const styles = StyleSheet.create({
  loading: { width: '100%', aspectRatio: 327 / 604, marginTop: scaleHeight(32) },
  category: { marginTop: scaleHeight(32) },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleWidth(8), marginTop: scaleHeight(12) },
});
