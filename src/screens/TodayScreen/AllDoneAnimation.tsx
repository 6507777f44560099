import { StyleSheet, View } from 'react-native';

import { TODAY_ALL_TASKS_COMPLETED } from '#/assets/animations/todayAnimations';
import { FittedAnimation } from '#/components/FittedAnimation';

/** Lies over the whole screen and lets every press through. */
export const AllDoneAnimation = ({ onFinish }: { onFinish: () => void }) => (
  <View pointerEvents="none" style={styles.layer}>
    <FittedAnimation animation={TODAY_ALL_TASKS_COMPLETED} onAnimationFinish={onFinish} />
  </View>
);

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, justifyContent: 'center' } });
