import { View, type ViewProps } from 'react-native';

import { useLumetraTheme } from '../../provider';
import type { LumetraColorKey } from '../../theme';

export interface LumetraContainerProps extends ViewProps {
  /** A theme key, unlike the colour values that other controls take. A background in `style` overrides it. */
  backgroundColor?: LumetraColorKey;
}

/** A view with a theme colour as its background. */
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
