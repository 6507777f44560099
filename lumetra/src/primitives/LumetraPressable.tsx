import type { Ref } from 'react';
import {
  Pressable,
  type ColorValue,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';

import { spaceKey } from '../components/choice/choiceKeys';
import { HitArea } from './HitArea';

export interface LumetraPressableProps extends Omit<PressableProps, 'style'> {
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  backgroundColor?: ColorValue;
  /** Shown while pressed; `backgroundColor` by default. */
  tapBackgroundColor?: ColorValue;
}

/** A pressable that changes its background while pressed. A background in `style` is ignored. */
export function LumetraPressable({
  style,
  backgroundColor,
  tapBackgroundColor,
  children,
  ...props
}: LumetraPressableProps) {
  const idleColor = backgroundColor || 'transparent';
  const pressedColor = tapBackgroundColor || idleColor;
  return (
    <Pressable
      accessibilityRole={props.onPress && !props.role ? 'button' : undefined}
      {...((props['aria-checked'] ?? props['aria-selected']) !== undefined && spaceKey)}
      {...props}
      style={({ pressed }) => [style, { backgroundColor: pressed ? pressedColor : idleColor }]}
    >
      {(state) => (
        <>
          <HitArea hitSlop={props.hitSlop} />
          {typeof children === 'function' ? children(state) : children}
        </>
      )}
    </Pressable>
  );
}
