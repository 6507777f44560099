import { StyleSheet, View, type ColorValue } from 'react-native';

import { LumetraStyleFormatter, type LumetraMargin } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight } from '../../scaling';

export interface LumetraDividerProps {
  margin?: LumetraMargin;
  /** The theme's "dividerColor" by default. */
  bgColor?: ColorValue;
}

/** On a short screen the scaled line would be thinner than a pixel. */
const THICKNESS = Math.max(scaleHeight(1), StyleSheet.hairlineWidth);

/** A thin line across its parent. */
export function LumetraDivider({ margin, bgColor }: LumetraDividerProps) {
  const { themeValueProvider } = useLumetraTheme();
  const backgroundColor = bgColor ?? themeValueProvider.getColor('dividerColor');
  return (
    <View style={[{ height: THICKNESS, backgroundColor }, LumetraStyleFormatter.formatMargin(margin)]} />
  );
}
