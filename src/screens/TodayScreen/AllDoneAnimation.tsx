import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';

import { TODAY_ALL_TASKS_COMPLETED } from '#/assets/animations/todayAnimations';
import { FittedAnimation } from '#/components/FittedAnimation';
import { useTypedLumetraTheme } from '#/hooks';

/** A full-screen overlay that passes touches through. Its backdrop hides the cards' text. */
export function AllDoneAnimation({ onFinish }: { onFinish: () => void }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const backgroundColor = themeValueProvider.getColor('globalUiOpacityWhite');
  return (
    <Animated.View
      pointerEvents="none"
      entering={FadeIn.duration(150)}
      exiting={FadeOut.duration(200)}
      style={styles.layer}
    >
      <View style={[styles.backdrop, { backgroundColor }]} />
      <FittedAnimation animation={TODAY_ALL_TASKS_COMPLETED} onAnimationFinish={onFinish} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // The screen's header is raised, too.
  layer: { ...StyleSheet.absoluteFill, zIndex: 1, justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, opacity: 0.92 },
});
