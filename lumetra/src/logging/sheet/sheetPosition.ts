import { createContext } from 'react';
import type { SharedValue } from 'react-native-reanimated';

export interface SheetPosition {
  /** 0 at the lower snap point, 1 at the upper one, fractions in between. */
  animatedIndex: SharedValue<number>;
  isFullHeight: boolean;
  expand(): void;
}

/** Absent on Android, where the sheet always has its full height. */
export const SheetPositionContext = createContext<SheetPosition | undefined>(undefined);
