import { scaleHeight, useControlName } from '@orlenta/lumetra';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

export function LoadingMore() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const nameOf = useControlName();
  return (
    <ActivityIndicator
      size="large"
      color={themeValueProvider.getColor('globalUiCoolGray300')}
      aria-label={nameOf('loading')}
      style={styles.spinner}
    />
  );
}

const styles = StyleSheet.create({
  spinner: { marginTop: scaleHeight(24), marginBottom: scaleHeight(8) },
});
