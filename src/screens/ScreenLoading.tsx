import { useControlName } from '@orlenta/lumetra';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

/** Below this, a spinner only flickers. */
const SPINNER_DELAY_MS = 300;

/** Shown while a screen's code is being downloaded. */
export function ScreenLoading() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const nameOf = useControlName();
  const [isSlow, setIsSlow] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), SPINNER_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);

  return (
    <View style={styles.fill}>
      {isSlow && (
        <ActivityIndicator
          aria-label={nameOf('loading')}
          color={themeValueProvider.getColor('primaryColor')}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1, justifyContent: 'center' } });
