import type { Ref } from 'react';
import { TouchableOpacity, type TouchableOpacityProps, type View } from 'react-native';

import { HitArea } from './HitArea';

export interface LumetraTouchableProps extends Omit<TouchableOpacityProps, 'activeOpacity'> {
  ref?: Ref<View>;
  /** Opacity while pressed. */
  opacity?: number;
}

/** A control that answers a press by growing paler. */
export function LumetraTouchable({ opacity, children, ...props }: LumetraTouchableProps) {
  return (
    <TouchableOpacity
      accessibilityRole={props.onPress && !props.role ? 'button' : undefined}
      {...props}
      activeOpacity={opacity}
    >
      <HitArea hitSlop={props.hitSlop} />
      {children}
    </TouchableOpacity>
  );
}
