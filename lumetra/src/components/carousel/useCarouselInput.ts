import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Phones have neither arrow keys nor wheels. */
export function useCarouselInput(_carousel: RefObject<View | null>, _onStep: (side: 1 | -1) => void): void {}
