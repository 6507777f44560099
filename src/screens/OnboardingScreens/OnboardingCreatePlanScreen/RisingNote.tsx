import { LumetraText, scaleHeight } from '@orlenta/lumetra';
import { useEffect } from 'react';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

const REVEAL_TIME = 800;
const RISE = scaleHeight(30);

/** Has its place from the start, and is seen after a while. */
export function RisingNote({ text, delay }: { text: string; delay: number }) {
  const revealed = useSharedValue(0);

  useEffect(() => {
    const animation = withTiming(1, { duration: REVEAL_TIME, easing: Easing.inOut(Easing.ease) });
    revealed.set(withDelay(delay, animation));
  }, [delay, revealed]);

  const noteStyle = useAnimatedStyle(() => ({
    opacity: revealed.get(),
    transform: [{ translateY: (1 - revealed.get()) * RISE }],
  }));
  return (
    <Animated.View style={noteStyle}>
      <LumetraText variant="body1Regular" allowFontScaling={false}>
        {text}
      </LumetraText>
    </Animated.View>
  );
}
