import { LumetraButton, LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { TODAY_LIST_SKELETON } from '#/assets/animations/todayAnimations';
import EmptyState from '#/assets/illustrations/EmptyState';
import { FittedAnimation } from '#/components/FittedAnimation';
import { useTypedLumetraTheme } from '#/hooks';

const PICTURE = scaleWidth(80);

export const ListSkeleton = () => (
  <View style={styles.skeleton}>
    <FittedAnimation loop animation={TODAY_LIST_SKELETON} />
  </View>
);

/** A day on which nothing is planned. */
export function NoHabits() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  return (
    <View style={styles.message}>
      <EmptyState width={PICTURE} height={PICTURE} />
      <LumetraText
        variant="body2SemiBold"
        alignSelf="center"
        textAlign="center"
        color={themeValueProvider.getColor('globalUiCoolGray600')}
      >
        {localize('journalScreen_emptyState_noHabit_title_text')}
      </LumetraText>
    </View>
  );
}

/** The day could not be loaded: nobody knows whether there are habits. */
export function ListFailure({ onRetry }: { onRetry: () => void }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  return (
    <View style={styles.message}>
      <LumetraText
        variant="body2SemiBold"
        alignSelf="center"
        textAlign="center"
        color={themeValueProvider.getColor('globalUiCoolGray600')}
      >
        {localize('global_iapErrorMessage_text')}
      </LumetraText>
      <View style={styles.button}>
        <LumetraButton
          size="small"
          variant="flex"
          title={localize('global_connectionErrorScreen_button_text')}
          onPress={onRetry}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  skeleton: { width: scaleWidth(343), alignSelf: 'center', marginTop: scaleHeight(24) },
  button: { flexDirection: 'row' },
  message: {
    minHeight: scaleHeight(178),
    marginTop: scaleHeight(24),
    paddingHorizontal: scaleWidth(24),
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleHeight(16),
  },
});
