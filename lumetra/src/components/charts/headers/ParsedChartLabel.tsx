import { type ColorValue, StyleSheet, Text } from 'react-native';

import { LumetraText, useLumetraText } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import type { LumetraFontVariant } from '../../../theme';
import { type ChartLabelProps, splitChartLabel } from './splitChartLabel';

export interface ParsedChartLabelProps extends ChartLabelProps {
  /** "footnote1Regular" by default. */
  parentTextVariant?: LumetraFontVariant;
  /** The variant of the figures; "headline2" by default. */
  parsedTextVariant?: LumetraFontVariant;
}

/** A label whose figures are emphasised inline. */
export function ParsedChartLabel({
  parentTextVariant = 'footnote1Regular',
  parsedTextVariant = 'headline2',
  color,
  ...label
}: ParsedChartLabelProps & { color?: ColorValue }) {
  const { themeValueProvider } = useLumetraTheme();
  const { languageTag } = useLocalization();
  const figureStyle = StyleSheet.flatten(useLumetraText({ variant: parsedTextVariant }).style);
  return (
    <LumetraText
      variant={parentTextVariant}
      color={color ?? themeValueProvider.getColor('chartCommonColorLight40')}
      alignSelf="center"
    >
      {splitChartLabel(label, languageTag).map(({ text, isFigure }, index) => (
        <Text key={index} style={isFigure && figureStyle}>
          {text}
        </Text>
      ))}
    </LumetraText>
  );
}
