import { SCREEN_HEIGHT } from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';

const walkthroughTutorialConfetti = () =>
  import('#/assets/animations/Walkthrough/walkthroughTutorialConfetti.json');

export const WalkthroughTutorialConfettiStep = (props: { onConfettiAnimationFinish: () => void }) => (
  <View testID="walkthroughConfetti" style={styles.layer}>
    <LottieAnimation
      autoPlay
      source={walkthroughTutorialConfetti}
      speed={1.5}
      resizeMode="cover"
      onAnimationFinish={props.onConfettiAnimationFinish}
      style={styles.square}
    />
  </View>
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  square: { width: SCREEN_HEIGHT, height: SCREEN_HEIGHT },
});
