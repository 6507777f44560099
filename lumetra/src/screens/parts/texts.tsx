import { View } from 'react-native';

import { LumetraText, type LumetraMargin, type LumetraTextProps } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight } from '../../scaling';

export function ScreenTitle(props: Partial<LumetraTextProps>) {
  return (
    <View accessible role="heading">
      <LumetraText variant="headline1" alignSelf="stretch" {...props} />
    </View>
  );
}

export function ScreenDescription(props: Partial<LumetraTextProps>) {
  return (
    <LumetraText variant="body1Regular" alignSelf="stretch" margin={{ top: scaleHeight(12) }} {...props} />
  );
}

/** The small heading over a group of rows. */
export function LumetraSectionTitle({ margin, children }: { margin?: LumetraMargin; children: string }) {
  const { themeValueProvider } = useLumetraTheme();
  return (
    <View accessible role="heading" aria-level={2}>
      <LumetraText
        variant="overlineRegular"
        color={themeValueProvider.getColor('globalUiCoolGray400')}
        margin={margin}
      >
        {children}
      </LumetraText>
    </View>
  );
}
