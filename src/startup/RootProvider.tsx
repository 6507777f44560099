import { LumetraProvider } from '@orlenta/lumetra';
import { KeyboardProvider } from '@orlenta/platform';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider, initialWindowMetrics } from 'react-native-safe-area-context';

import { WalkthroughTutorialProvider } from '#/components/WalkthroughTutorial';

import { useThemeValueProvider } from './theme';

const THEME = 'LIGHT';

/** The providers around the whole app. Services must be registered and fonts loaded before it renders. */
export function RootProvider({ children }: { children?: ReactNode }) {
  const themeValueProvider = useThemeValueProvider(THEME);
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <KeyboardProvider>
        <LumetraProvider selectedTheme={THEME} themeValueProvider={themeValueProvider}>
          <GestureHandlerRootView style={styles.fill}>
            <WalkthroughTutorialProvider>{children}</WalkthroughTutorialProvider>
          </GestureHandlerRootView>
        </LumetraProvider>
      </KeyboardProvider>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
