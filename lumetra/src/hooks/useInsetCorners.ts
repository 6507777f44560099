import type { ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Round corners for a picture that fills the screen between the system's bars. Where there is no bar, as in a browser, the
 * picture ends at the edge of the window, and the dark background would show in its corners.
 */
export function useInsetCorners(radius: number): ViewStyle {
  const { top, bottom } = useSafeAreaInsets();
  const [atTop, atBottom] = [top > 0 ? radius : 0, bottom > 0 ? radius : 0];
  return {
    borderTopLeftRadius: atTop,
    borderTopRightRadius: atTop,
    borderBottomLeftRadius: atBottom,
    borderBottomRightRadius: atBottom,
  };
}
