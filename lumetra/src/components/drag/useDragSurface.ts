import type { RefObject } from 'react';
import type { View } from 'react-native';

/** No-op on phones, which distinguish a drag from a press natively. */
export function useDragSurface(_surface: RefObject<View | null>): void {}
