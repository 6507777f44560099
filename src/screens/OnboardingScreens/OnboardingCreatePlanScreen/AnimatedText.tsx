import { LumetraText, scaleHeight } from '@orlenta/lumetra';
import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

const REVEAL_MS = 800;
const START_OFFSET_Y = scaleHeight(30);

/** Takes up its space from the start, and fades in and moves up after `delay` milliseconds. */
export function AnimatedText({ text, delay }: { text: string; delay: number }) {
  const revealed = useSharedValue(0);

  useEffect(() => {
    const animation = withTiming(1, { duration: REVEAL_MS, easing: Easing.inOut(Easing.ease) });
    revealed.set(withDelay(delay, animation));
  }, [delay, revealed]);

  const noteStyle = useAnimatedStyle(() => ({
    opacity: revealed.get(),
    transform: [{ translateY: (1 - revealed.get()) * START_OFFSET_Y }],
  }));
  return (
    <Animated.View style={noteStyle}>
      <LumetraText variant="body1Regular" allowFontScaling={false}>
        {text}
      </LumetraText>
    </Animated.View>
  );
}
