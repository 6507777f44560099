/*
 * Wraps samples in a scroll view with scaled spacing between them.
 */
import { scaleHeight, scaleWidth } from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

/** A page of samples that scrolls. */
export function Page({ children }: { children: ReactNode }) {
  return <ScrollView contentContainerStyle={styles.page}>{children}</ScrollView>;
}

/**
 * Applied to the content container, so the padding scrolls along with the samples.
 */
const styles = StyleSheet.create({ page: { padding: scaleWidth(16), gap: scaleHeight(32) } });
