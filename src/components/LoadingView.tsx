import { scaleWidth, useControlName } from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { type ColorValue, StyleSheet, View } from 'react-native';

import { AppAnimations } from '#/assets/animations/AppAnimations';

/** A loading overlay that covers its parent and blocks its touches. */
export function LoadingView({ backgroundColor = 'white' }: { backgroundColor?: ColorValue }) {
  const nameOf = useControlName();
  return (
    <View role="progressbar" aria-label={nameOf('loading')} style={[styles.cover, { backgroundColor }]}>
      <LottieAnimation source={AppAnimations.loadingAnimation} autoPlay loop style={styles.animation} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  animation: { width: scaleWidth(140), height: scaleWidth(140) },
});
