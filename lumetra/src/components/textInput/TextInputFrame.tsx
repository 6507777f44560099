import { StyleSheet, View, type ColorValue } from 'react-native';

import { scaleWidth } from '../../scaling';

interface TextInputFrameProps {
  color: ColorValue;
  /** In design units. */
  width: number;
  testID?: string;
}

/** A line around a field, over its content. It lets touches through. */
export const TextInputFrame = ({ color, width, testID }: TextInputFrameProps) => (
  <View testID={testID} style={[styles.frame, { borderColor: color, borderWidth: scaleWidth(width) }]} />
);

const styles = StyleSheet.create({
  frame: { ...StyleSheet.absoluteFill, borderRadius: scaleWidth(10), pointerEvents: 'none' },
});
