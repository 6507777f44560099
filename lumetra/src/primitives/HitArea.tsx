import type { Insets } from 'react-native';

export interface HitAreaProps {
  hitSlop?: Insets | number | null;
}

/** Phones enlarge a control's touch area by themselves. */
export const HitArea = (_props: HitAreaProps) => null;
