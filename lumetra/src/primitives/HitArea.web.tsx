import { View } from 'react-native';

import type { HitAreaProps } from './HitArea';

/** Browsers have no `hitSlop`, so an empty child that extends beyond the control receives the presses. */
export function HitArea({ hitSlop }: HitAreaProps) {
  if (!hitSlop) return null;
  const slop =
    typeof hitSlop === 'number'
      ? { top: hitSlop, bottom: hitSlop, left: hitSlop, right: hitSlop }
      : { top: 0, bottom: 0, left: 0, right: 0, ...hitSlop };
  const inset = { top: -slop.top, bottom: -slop.bottom, start: -slop.left, end: -slop.right };
  return <View style={{ position: 'absolute', ...inset }} />;
}
