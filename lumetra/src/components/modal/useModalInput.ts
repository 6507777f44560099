import { ignoreDoublePress } from '@orlenta/platform';
import { useLayoutEffect, type RefObject } from 'react';
import type { View } from 'react-native';

import { useModalKeyboard } from './useModalKeyboard';

/** For a layer that covers the screen: traps the keyboard focus while it is visible, and handles Escape. */
export function useModalInput(modal: RefObject<View | null>, isVisible: boolean, onEscape: () => void): void {
  useLayoutEffect(() => {
    if (!isVisible) return;
    ignoreDoublePress();
    return ignoreDoublePress;
  }, [isVisible]);
  useModalKeyboard(modal, isVisible, onEscape);
}
