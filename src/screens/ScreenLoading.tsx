import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

/** Below this, a spinner only flickers. */
const PATIENCE = 300;

/** Stands in for a screen whose code is on its way. */
export function ScreenLoading() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const [isSlow, setIsSlow] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.fill}>
      {isSlow && <ActivityIndicator color={themeValueProvider.getColor('primaryColor')} />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, justifyContent: 'center' } });
