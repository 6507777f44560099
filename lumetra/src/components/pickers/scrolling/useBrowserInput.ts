import type { RefObject } from 'react';
import type { View } from 'react-native';

import type { SnapScroller } from './SnapScroller';

/** Phones have neither keys nor a mouse, and their scroll views report drags themselves. */
export function useBrowserInput(
  _control: RefObject<View | null>,
  _scroller: SnapScroller,
  _horizontal: boolean,
  _stride: number,
): void {}
