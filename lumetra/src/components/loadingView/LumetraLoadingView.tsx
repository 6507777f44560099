import { LottieAnimation, type LottieSource } from '@orlenta/platform';
import { StyleSheet, View, type ColorValue } from 'react-native';

import { scaleWidth } from '../../scaling';
import { useControlName } from '../controlName';
import { LoadingDarkJson, LoadingLightJson } from './loadingAnimations';

export interface LumetraLoadingViewProps {
  /** White by default. */
  backgroundColor?: ColorValue;
  /** Tone of the animation: dark for a light background. */
  variant?: 'dark' | 'light';
}

const ANIMATIONS: Record<'dark' | 'light', LottieSource> = {
  dark: async () => ({ default: LoadingDarkJson }),
  light: async () => ({ default: LoadingLightJson }),
};

/** Covers its parent while something loads. */
export function LumetraLoadingView({ backgroundColor = 'white', variant = 'dark' }: LumetraLoadingViewProps) {
  const nameOf = useControlName();
  return (
    <View role="progressbar" aria-label={nameOf('loading')} style={[styles.cover, { backgroundColor }]}>
      <LottieAnimation source={ANIMATIONS[variant]} autoPlay loop style={styles.animation} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  animation: { width: scaleWidth(40), height: '100%' },
});
