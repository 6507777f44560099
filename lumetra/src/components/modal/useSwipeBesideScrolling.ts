import type { RefObject } from 'react';
import type { View } from 'react-native';

import type { SwipeDirection } from './useModalSwipe';

/** No-op on phones, which arbitrate between the swipe and inner scroll views natively. */
export function useSwipeBesideScrolling(
  _content: RefObject<View | null>,
  _directions: readonly SwipeDirection[],
): void {}
