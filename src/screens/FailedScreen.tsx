import { LumetraButton, LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';

export function FailedScreen({ onRetry }: { onRetry: () => void }) {
  const { localize } = useLocalization();
  const navigation = useQelNavigation();
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    // It may replace the add menu, whose background is transparent.
    <View style={[styles.fill, { backgroundColor: themeValueProvider.getColor('globalUiOpacityWhite') }]}>
      <LumetraText variant="body1Regular" textAlign="center">
        {localize('global_iapErrorMessage_text')}
      </LumetraText>
      <LumetraButton title={localize('global_connectionErrorScreen_button_text')} onPress={onRetry} />
      {navigation.canGoBack() && (
        <LumetraButton
          variant="text-only"
          title={localize('addHabitScreen_cancel_button_text')}
          onPress={navigation.goBack}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, justifyContent: 'center', gap: scaleHeight(16), paddingHorizontal: scaleWidth(24) },
});
