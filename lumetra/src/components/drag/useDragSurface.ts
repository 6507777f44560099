import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones tell a drag from a press by themselves. */
export function useDragSurface(_surface: RefObject<View | null>): void {}
