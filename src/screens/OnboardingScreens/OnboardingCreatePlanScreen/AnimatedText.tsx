import { LumetraText } from '@orlenta/lumetra';
import Animated, { type DerivedValue, useAnimatedStyle } from 'react-native-reanimated';

interface AnimatedTextProps {
  text?: string;
  opacity?: DerivedValue<number>;
  translateY?: DerivedValue<number>;
}

/** A line of text that takes up its space even while it is transparent. Both animated values default to 0. */
export function AnimatedText({ text = '', opacity, translateY }: AnimatedTextProps) {
  const style = useAnimatedStyle(() => ({
    opacity: opacity?.get() ?? 0,
    transform: [{ translateY: translateY?.get() ?? 0 }],
  }));
  return (
    <Animated.View style={style}>
      <LumetraText variant="body1Regular" allowFontScaling={false}>
        {text}
      </LumetraText>
    </Animated.View>
  );
}
