import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On phones the portal host hides what lies beneath a modal from screen readers. */
export function useModalKeyboard(
  _modal: RefObject<View | null>,
  _isVisible: boolean,
  _onEscape: () => void,
): void {}
