import type { Insets } from 'react-native';

export interface HitAreaProps {
  hitSlop?: Insets | number | null;
}

/** No-op on phones, which support `hitSlop` natively. */
export const HitArea = (_props: HitAreaProps) => null;
