import type { RefObject } from 'react';
import type { View } from 'react-native';

import type { SwipeDirection } from './useModalSwipe';

/** Phones decide by themselves between a swipe and the scrolling of what lies inside. */
export function useSwipeBesideScrolling(
  _content: RefObject<View | null>,
  _directions: readonly SwipeDirection[],
): void {}
