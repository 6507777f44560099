import { scaleWidth, SCREEN_WIDTH } from '@orlenta/lumetra';
import { Pressable, StyleSheet, type ViewStyle } from 'react-native';

import { IS_RTL } from '#/constants/AppConstantsIndex';
import type { Bounds } from '#/services/walkthrough/HighlightedElementClipPathConstructor';

/** Takes taps on the whole screen, or a part of it. Keyboards and screen readers use the step's own control. */
export const TapAnywhere = ({ onPress, top = 0 }: { onPress: () => void; top?: ViewStyle['top'] }) => (
  <Pressable
    accessible={false}
    aria-hidden
    tabIndex={-1}
    onPress={onPress}
    style={[StyleSheet.absoluteFill, styles.anywhere, { top }]}
  />
);

interface ElementButtonProps {
  /** Without bounds it covers the screen, so that the step can still be pressed. */
  bounds?: Bounds;
  label: string;
  onPress: () => void;
}

/** An invisible button that stands in for the highlighted element. */
export function ElementButton({ bounds, label, onPress }: ElementButtonProps) {
  const place = bounds && {
    start: IS_RTL ? SCREEN_WIDTH - bounds.x - bounds.width : bounds.x,
    top: bounds.y,
    width: bounds.width,
    height: bounds.height,
  };
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      style={[styles.button, place ?? StyleSheet.absoluteFill]}
    />
  );
}

const styles = StyleSheet.create({
  anywhere: { outlineStyle: 'solid', outlineWidth: 0 },
  button: { position: 'absolute', borderRadius: scaleWidth(16) },
});
