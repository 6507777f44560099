import { StyleSheet, View } from 'react-native';

import { LumetraText } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { AnimatableText } from './AnimatableText';
import { ChartTitle } from './ChartTitle';
import { type ChartLabelProps, splitChartLabel } from './splitChartLabel';

export interface ChartInfoItem {
  /** Unique within a row. */
  title: string;
  labelProps: ChartLabelProps;
}

function InfoValue(label: ChartLabelProps) {
  const { themeValueProvider } = useLumetraTheme();
  const { languageTag, localizeNum } = useLocalization();
  const parts = splitChartLabel(label, languageTag);
  const missingFigures = label.translationArguments
    .map((figure) => ({ text: localizeNum(figure), isFigure: true }))
    .filter(
      (figure) =>
        figure.text && !parts.some(({ text, isFigure }) => isFigure && localizeNum(text) === figure.text),
    );

  return (
    <View style={styles.value}>
      {[...missingFigures, ...parts].map(({ text, isFigure }, index) =>
        isFigure ? (
          <AnimatableText key={index} text={text} variant="headline3" />
        ) : (
          <LumetraText
            key={index}
            variant="footnote1Regular"
            color={themeValueProvider.getColor('barChartCommonColorLight40')}
            margin={{ top: scaleHeight(3) }}
          >
            {text}
          </LumetraText>
        ),
      )}
    </View>
  );
}

/** A row of summary figures, each under its title. A figure that changes cross-fades. */
export function LumetraChartInfoSection({
  titleLabelData = [],
}: {
  titleLabelData?: readonly ChartInfoItem[];
}) {
  return (
    <View style={styles.row}>
      {titleLabelData.map(({ title, labelProps }) => (
        <View key={title} style={styles.item}>
          <ChartTitle alignSelf="center" textAlign="center" limitLargeScaling>
            {title}
          </ChartTitle>
          <InfoValue {...labelProps} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: scaleWidth(24) },
  item: { alignItems: 'center', flexShrink: 1 },
  value: { flexDirection: 'row', alignItems: 'center' },
});
