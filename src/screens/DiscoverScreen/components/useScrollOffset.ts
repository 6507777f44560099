import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';

/** The vertical offset of an animated scroll view, for styles that follow it without a render. */
export function useScrollOffset() {
  const offset = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => offset.set(contentOffset.y));
  return { offset, scrollProps: { onScroll, scrollEventThrottle: 16, showsVerticalScrollIndicator: false } };
}
