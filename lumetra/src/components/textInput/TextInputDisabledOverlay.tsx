import { StyleSheet, View } from 'react-native';

import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';

/** The overlay that greys out a disabled field and blocks its touches. */
export function TextInputDisabledOverlay() {
  const { themeValueProvider } = useLumetraTheme();
  const backgroundColor = themeValueProvider.getColor('textInputDisabledLayerColor');
  return <View testID="textInputDisabledLayer" style={[styles.disabledOverlay, { backgroundColor }]} />;
}

const styles = StyleSheet.create({
  disabledOverlay: { ...StyleSheet.absoluteFill, borderRadius: scaleWidth(4) },
});
