import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

import { announceSplashClosed, schedule, useGlareDurationMs, WORDMARK_DELAY_MS } from './splashExit';
import { SplashLayer, SplashWordmark } from './SplashLayer';
import type { SplashScreenProps } from './SplashScreenProps';

/** Plays the glare, then fades out. */
export function AndroidSplashScreen({ isLoaded, children }: SplashScreenProps) {
  const glareDurationMs = useGlareDurationMs();
  const [glareFinished, setGlareFinished] = useState(false);
  const [layerShown, setLayerShown] = useState(true);

  useEffect(() => {
    if (!isLoaded) return;
    return schedule(
      [glareDurationMs, () => setGlareFinished(true)],
      [
        glareDurationMs + WORDMARK_DELAY_MS,
        () => {
          setLayerShown(false);
          announceSplashClosed();
        },
      ],
    );
  }, [isLoaded, glareDurationMs]);

  return (
    <View style={styles.fill}>
      <StatusBar barStyle="dark-content" />
      {children}
      {layerShown && (
        <Animated.View style={[styles.cover, glareFinished && styles.faded]}>
          <SplashLayer isGlaring={isLoaded && glareDurationMs > 0} />
          {!glareFinished && <SplashWordmark />}
        </Animated.View>
      )}
    </View>
  );
}

const styles = css.create({
  fill: { flex: 1 },
  cover: {
    ...StyleSheet.absoluteFill,
    transitionProperty: 'opacity',
    transitionDuration: WORDMARK_DELAY_MS,
  },
  faded: { opacity: 0, pointerEvents: 'none' },
});
