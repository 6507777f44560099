/*
 * Puts a small grey title above a group of samples and spaces them evenly.
 */
import { LumetraText, scaleHeight, useLumetraTheme } from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Samples of one kind under their name. */
export function Section({ title, children }: { title: string; children: ReactNode }) {
  // The colour is read from the theme during render, so it is not fixed in the style sheet below.
  const { themeValueProvider } = useLumetraTheme();
  return (
    <View style={styles.section}>
      <LumetraText variant="footnote1SemiBold" color={themeValueProvider.getColor('globalUiCoolGray500')}>
        {title}
      </LumetraText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: scaleHeight(12) } });
