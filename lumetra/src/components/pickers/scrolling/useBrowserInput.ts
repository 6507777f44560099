import type { RefObject } from 'react';
import type { View } from 'react-native';

import type { SnapScroller } from './SnapScroller';

/** No-op on phones, which have no keyboard or mouse and whose scroll views report drags themselves. */
export function useBrowserInput(
  _control: RefObject<View | null>,
  _scroller: SnapScroller,
  _horizontal: boolean,
  _stride: number,
): void {}
