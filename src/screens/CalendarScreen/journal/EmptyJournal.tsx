import { LumetraButton, LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import EmptyStateWithAddHabitImage from '#/assets/illustrations/EmptyStateWithAddHabitImage';

export function EmptyJournal({ hasNoHabits, onAddHabit }: { hasNoHabits: boolean; onAddHabit: () => void }) {
  const { localize } = useLocalization();
  const reason = hasNoHabits ? 'noHabit' : 'uncompletedHabits';
  return (
    <View style={styles.message}>
      <EmptyStateWithAddHabitImage />
      <LumetraText
        variant="body2SemiBold"
        alignSelf="center"
        textAlign="center"
        margin={{ top: scaleWidth(16) }}
      >
        {localize(`journalScreen_emptyState_${reason}_title_text`)}
      </LumetraText>
      <LumetraText
        variant="body2Regular"
        alignSelf="center"
        textAlign="center"
        margin={{ top: scaleWidth(8) }}
      >
        {localize(`journalScreen_emptyState_description_${reason}_text`)}
      </LumetraText>
      {hasNoHabits && (
        <LumetraButton
          title={localize('journalScreen_emptyState_noHabit_button_text')}
          // Wider than the texts, so that a long translation fits on one line.
          margin={{ top: scaleHeight(16), horizontal: scaleWidth(-32) }}
          onPress={onAddHabit}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: scaleWidth(57) },
});
