import { useEffect } from 'react';
import { Easing, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';

/** Animates from 0 to 1 on selection, also when first rendered selected. */
export function useSelection(isSelected: boolean): SharedValue<number> {
  const selection = useSharedValue(0);
  useEffect(() => {
    selection.set(withTiming(isSelected ? 1 : 0, { duration: 200, easing: Easing.in(Easing.cubic) }));
  }, [selection, isSelected]);
  return selection;
}
