import { LumetraProvider } from '@orlenta/lumetra';
import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider, initialWindowMetrics } from 'react-native-safe-area-context';

import { ThemeValueProvider } from './theme';
import { useFonts } from './useFonts';

const THEME = 'LIGHT';

/** What everything drawn by the app stands in. Renders only once the services are registered. */
export function RootProvider({ children }: { children?: ReactNode }) {
  const [themeValueProvider] = useState(() => new ThemeValueProvider(THEME));
  const areFontsLoaded = useFonts();
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <LumetraProvider selectedTheme={THEME} themeValueProvider={themeValueProvider}>
        <GestureHandlerRootView style={styles.fill}>{areFontsLoaded && children}</GestureHandlerRootView>
      </LumetraProvider>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
