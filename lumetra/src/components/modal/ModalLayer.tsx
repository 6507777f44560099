import { useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { useModalInput } from './useModalInput';

export interface ModalLayerProps extends ViewProps {
  'aria-label': string;
  /** Without it the Escape key does nothing. */
  onEscape?: () => void;
}

/** Covers its parent and traps the keyboard focus while mounted, for overlays that are not a `LumetraModal`. */
export function ModalLayer({ onEscape, style, ...props }: ModalLayerProps) {
  const layer = useRef<View>(null);
  useModalInput(layer, true, () => onEscape?.());
  return (
    <View
      ref={layer}
      role="dialog"
      aria-modal
      tabIndex={-1}
      onAccessibilityEscape={onEscape}
      style={[styles.layer, style]}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0 },
});
