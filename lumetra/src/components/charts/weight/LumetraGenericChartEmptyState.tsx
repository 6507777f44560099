import { StyleSheet, View } from 'react-native';

import { type LumetraMargin, LumetraStyleFormatter, LumetraText } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import type { LumetraColorKey, LumetraFontVariant } from '../../../theme';

interface LumetraGenericChartEmptyStateProps {
  description: string;
  margin?: LumetraMargin;
  /** "footnote2Regular" by default. */
  fontVariant?: LumetraFontVariant;
  /** A key of the theme. */
  fontColor?: LumetraColorKey;
}

/** The message of an empty chart. */
export function LumetraGenericChartEmptyState({
  description,
  margin,
  fontVariant = 'footnote2Regular',
  fontColor = 'textColor',
}: LumetraGenericChartEmptyStateProps) {
  const { themeValueProvider } = useLumetraTheme();
  const colors = {
    borderColor: themeValueProvider.getColor('globalUiOpacityWhite'),
    backgroundColor: themeValueProvider.getColor('globalUiCoolGray50'),
  };
  return (
    <View style={[styles.panel, colors, LumetraStyleFormatter.formatMargin(margin)]}>
      <LumetraText
        variant={fontVariant}
        color={themeValueProvider.getColor(fontColor)}
        alignSelf="center"
        textAlign="center"
      >
        {description}
      </LumetraText>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignSelf: 'center',
    width: scaleWidth(199),
    paddingHorizontal: scaleWidth(8),
    paddingVertical: scaleHeight(4),
    borderRadius: scaleWidth(6),
    borderWidth: scaleWidth(2),
  },
});
