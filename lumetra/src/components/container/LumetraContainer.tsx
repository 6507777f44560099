import { View, type ViewProps } from 'react-native';

import { useLumetraTheme } from '../../provider';
import type { LumetraColorKey } from '../../theme';

export interface LumetraContainerProps extends ViewProps {
  /** A key of the theme, where other controls take a colour. A background in `style` wins. */
  backgroundColor?: LumetraColorKey;
}

/** A view on a colour of the theme. */
export function LumetraContainer({
  backgroundColor = 'containerBackgroundColor',
  style,
  ...props
}: LumetraContainerProps) {
  const { themeValueProvider } = useLumetraTheme();
  return (
    <View {...props} style={[{ backgroundColor: themeValueProvider.getColor(backgroundColor) }, style]} />
  );
}
