import { useEffect } from 'react';
import { Easing, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';

/** Runs from 0 to 1 when something is selected, also when it is first drawn selected. */
export function useSelection(isSelected: boolean): SharedValue<number> {
  const selection = useSharedValue(0);
  useEffect(() => {
    selection.set(withTiming(isSelected ? 1 : 0, { duration: 200, easing: Easing.in(Easing.cubic) }));
  }, [selection, isSelected]);
  return selection;
}
