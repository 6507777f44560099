import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones have neither keys nor a mouse. */
export function useWheelInput(
  _area: RefObject<View | null>,
  _rowHeight: number,
  _turn: (rows: number, animated?: boolean) => void,
): void {}
