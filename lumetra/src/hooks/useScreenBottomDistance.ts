import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { scaleHeight } from '../scaling/LumetraDimensionEditor';

/** How far a screen's last control stays from the lower edge and the system's gesture area. */
export function useScreenBottomDistance(): number {
  const { bottom } = useSafeAreaInsets();
  return bottom === 0 ? scaleHeight(24) : bottom + scaleHeight(8);
}
