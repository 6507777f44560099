import { View } from 'react-native';

import { LumetraStyleFormatter, type LumetraMargin } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight } from '../../scaling';

/** A band between two sections of a screen. */
export function LumetraSectionDivider({ margin }: { margin?: LumetraMargin }) {
  const { themeValueProvider } = useLumetraTheme();
  const backgroundColor = themeValueProvider.getColor('sectionDividerColor');
  return (
    <View
      style={[
        { width: '100%', height: scaleHeight(4), backgroundColor },
        LumetraStyleFormatter.formatMargin(margin),
      ]}
    />
  );
}
