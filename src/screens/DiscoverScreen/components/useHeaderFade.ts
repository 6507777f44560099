import {
  Extrapolation,
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';

import { useTypedLumetraTheme } from '#/hooks';

const CLEAR = 'rgba(239, 235, 228, 0)';

/** Styles for a bar that turns white, and for what fades in on it, while the offset goes from `begin` to `end`. */
export function useHeaderFade(offset: SharedValue<number>, begin: number, end: number) {
  const white = useTypedLumetraTheme().themeValueProvider.getColor('globalUiOpacityWhite');
  const background = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(offset.get(), [begin, end], [CLEAR, white]),
  }));
  const fadeIn = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [begin, end], [0, 1], Extrapolation.CLAMP),
  }));
  return { background, fadeIn };
}
