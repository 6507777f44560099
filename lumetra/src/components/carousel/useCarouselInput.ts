import type { RefObject } from 'react';
import type { View } from 'react-native';

export interface CarouselInput {
  /** 1 for the right and -1 for the left. */
  onStep: (side: 1 | -1) => void;
  /** The focus has gone to a control of the page. */
  onFocus: (page: number) => void;
}

/** No-op on phones, which have no arrow keys or mouse wheel. */
export function useCarouselInput(_carousel: RefObject<View | null>, _input: CarouselInput): void {}
