import { useLayoutEffect, useState } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { LumetraText } from '../../../primitives';
import { SCREEN_WIDTH } from '../../../scaling';
import type { LumetraFontVariant } from '../../../theme';

interface AnimatableTextProps {
  text: string;
  variant: LumetraFontVariant;
  color?: ColorValue;
  width?: number;
  limitLargeScaling?: boolean;
}

const FADE_MS = 300;

/** A text that cross-fades when it changes. */
export function AnimatableText({ text, width, ...look }: AnimatableTextProps) {
  const [texts, setTexts] = useState<{ current: string; previous?: string }>({ current: text });
  if (texts.current !== text) setTexts({ current: text, previous: texts.current });

  const progress = useSharedValue(1);
  useLayoutEffect(() => {
    if (texts.previous === undefined) return;
    progress.set(0);
    progress.set(withTiming(1, { duration: FADE_MS }));
    const timer = setTimeout(() => setTexts({ current: texts.current }), FADE_MS);
    return () => clearTimeout(timer);
  }, [progress, texts]);
  const fadingIn = useAnimatedStyle(() => ({ opacity: progress.get() }));
  const fadingOut = useAnimatedStyle(() => ({ opacity: 1 - progress.get() }));

  const layer = (content: string) => (
    <LumetraText {...look} alignSelf="stretch" textAlign="center" numberOfLines={1} adjustsFontSizeToFit>
      {content}
    </LumetraText>
  );
  return (
    <View style={[styles.holder, { width }]}>
      <Animated.View style={fadingIn}>{layer(text)}</Animated.View>
      {texts.previous !== undefined && (
        <Animated.View aria-hidden style={[styles.previous, width === undefined && styles.wide, fadingOut]}>
          {layer(texts.previous)}
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  holder: { flexShrink: 1 },
  previous: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  // The previous text may be longer than the one that sizes the holder.
  wide: { marginHorizontal: -SCREEN_WIDTH / 4 },
});
