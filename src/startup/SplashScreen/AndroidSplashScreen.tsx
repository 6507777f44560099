import { useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import Animated, { css } from 'react-native-reanimated';

import { announceSplashClosed, schedule, useGlareTime, WORDMARK_DELAY } from './splashExit';
import { SplashLayer, SplashWordmark } from './SplashLayer';
import type { SplashScreenProps } from './SplashScreenProps';

/** A glare, then the splash fades off the app. */
export function AndroidSplashScreen({ isLoaded, children }: SplashScreenProps) {
  const glareTime = useGlareTime();
  const [glareFinished, setGlareFinished] = useState(false);
  const [layerShown, setLayerShown] = useState(true);

  useEffect(() => {
    if (!isLoaded) return;
    return schedule(
      [glareTime, () => setGlareFinished(true)],
      [
        glareTime + WORDMARK_DELAY,
        () => {
          setLayerShown(false);
          announceSplashClosed();
        },
      ],
    );
  }, [isLoaded, glareTime]);

  return (
    <View style={styles.fill}>
      <StatusBar barStyle="dark-content" />
      {children}
      {layerShown && (
        <Animated.View style={[styles.cover, glareFinished && styles.faded]}>
          <SplashLayer isGlaring={isLoaded && glareTime > 0} />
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
    transitionDuration: WORDMARK_DELAY,
  },
  faded: { opacity: 0, pointerEvents: 'none' },
});
