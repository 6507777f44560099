import { scaleWidth } from '@orlenta/lumetra';
import { Image, StyleSheet, View } from 'react-native';

import { Glare } from './Glare';
import { SplashLogoImages } from './SplashLogoImages';

export const SPLASH_YELLOW = 'rgba(255, 227, 127, 1)';

/** The same picture as the native boot splash, or the page's splash in a browser. */
export const SplashLayer = ({ isGlaring }: { isGlaring: boolean }) => (
  <View style={styles.layer}>
    {isGlaring && <Glare />}
    <Image source={SplashLogoImages.orlentaIcon} style={styles.icon} />
  </View>
);

/** Not scaled, so that it lines up with the native boot splash. */
export const SplashWordmark = () => (
  <Image source={SplashLogoImages.orlentaText} style={styles.wordmark} accessibilityLabel="Orlenta" />
);

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: SPLASH_YELLOW,
  },
  icon: { width: scaleWidth(120), height: scaleWidth(120), borderRadius: scaleWidth(26.48) },
  wordmark: { position: 'absolute', bottom: 82, width: 134.07, height: 26, alignSelf: 'center' },
});
