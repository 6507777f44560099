import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones keep the focus of a screen reader inside by `accessibilityViewIsModal`. */
export function useModalKeyboard(
  _modal: RefObject<View | null>,
  _isVisible: boolean,
  _onEscape: () => void,
): void {}
