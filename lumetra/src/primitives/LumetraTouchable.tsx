import type { Ref } from 'react';
import {
  TouchableOpacity,
  type AccessibilityRole,
  type TouchableOpacityProps,
  type View,
} from 'react-native';

import { spaceKey } from '../components/choice/choiceKeys';
import { HitArea } from './HitArea';

export interface LumetraTouchableProps extends Omit<TouchableOpacityProps, 'activeOpacity'> {
  ref?: Ref<View>;
  /** Opacity while pressed. */
  opacity?: number;
}

/** A pressable that dims while pressed. */
export function LumetraTouchable({ opacity, children, ...props }: LumetraTouchableProps) {
  return (
    <TouchableOpacity
      // On phones `TouchableOpacity` does not pass `role` on.
      accessibilityRole={(props.role as AccessibilityRole) ?? (props.onPress ? 'button' : undefined)}
      {...((props['aria-checked'] ?? props['aria-selected']) !== undefined && spaceKey)}
      {...props}
      activeOpacity={opacity}
    >
      <HitArea hitSlop={props.hitSlop} />
      {children}
    </TouchableOpacity>
  );
}
