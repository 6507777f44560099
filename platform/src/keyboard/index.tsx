import type { Ref } from 'react';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  useReanimatedKeyboardAnimation,
} from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { useFrameMargin } from '../window/WindowFrame';
import type { FormScrollViewProps } from './types';

// Android draws edge to edge, so the window does not shrink for the keyboard: the app has to make room itself.
export { KeyboardProvider } from 'react-native-keyboard-controller';

/** Room between the caret and the keyboard. */
const CARET_MARGIN = 32;

/** The scroll view of a form: the focused field stays above the keyboard, and buttons take the first tap. */
export function FormScrollView({ ref, ...props }: FormScrollViewProps) {
  return (
    <KeyboardAwareScrollView
      ref={ref as Ref<KeyboardAwareScrollViewRef>}
      bottomOffset={CARET_MARGIN}
      keyboardShouldPersistTaps="handled"
      {...props}
    />
  );
}

/** Has the height of the keyboard. As the last child of a full-screen column, it keeps the rest above the keyboard. */
export function KeyboardSpacer() {
  const { height } = useReanimatedKeyboardAnimation();
  const { vertical } = useFrameMargin();
  const style = useAnimatedStyle(() => ({ height: Math.max(Math.abs(height.get()) - vertical, 0) }));
  return <Animated.View pointerEvents="none" style={style} />;
}

/** Whether the focus that keys have moved is on a checkbox. Never on phones. */
export const isKeyboardOnCheckbox = (): boolean => false;

export const isTouchScreen = (): boolean => true;

/** For the `ref` of a text area. Phones put the caret there by themselves. */
export const moveCaretToEnd = undefined;
