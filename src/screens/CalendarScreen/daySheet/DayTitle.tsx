import {
  LumetraColorEditor,
  LumetraParsedText,
  LumetraText,
  ModalTitle,
  scaleHeight,
  scaleWidth,
  useDayjs,
  useLocalization,
  VerticalGradient,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { mirroredInRtl } from '#/components/mirroredInRtl';
import { MONTH_BACKGROUND_IMAGE } from '#/components/ScrollableCalendar';
import { useTypedLumetraTheme } from '#/hooks';
import { useFontStyle } from '#/hooks/useFontStyle';

import { type DayCounts, summaryOf } from './dayResult';

/** The date over its month's picture, which reaches down behind whatever follows. */
export function DayTitle({ date }: { date: Date }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { languageTag, localizeNum } = useLocalization();
  const dayjs = useDayjs();
  const dayOfMonth = localizeNum(date.getDate()).padStart(2, localizeNum(0));
  // The short Arabic names are single letters.
  const month = dayjs(date).format(languageTag === 'ar' ? 'MMMM' : 'MMM');
  const Picture = MONTH_BACKGROUND_IMAGE[date.getMonth()]!;
  const sheetColor = themeValueProvider.getColor('globalUiCoolGray25');
  return (
    <>
      <View aria-hidden style={[styles.picture, mirroredInRtl]}>
        <Picture width="100%" height="100%" />
        <View style={styles.fade}>
          <VerticalGradient
            stops={[
              [0, LumetraColorEditor.setOpacityForRgba(sheetColor, 0)],
              [0.95, sheetColor],
            ]}
          />
        </View>
      </View>
      <View style={styles.date}>
        <ModalTitle>
          <LumetraText variant="hero">{`${dayOfMonth} ${month}`}</LumetraText>
          <LumetraText variant="headline2">{localizeNum(date.getFullYear())}</LumetraText>
        </ModalTitle>
      </View>
    </>
  );
}

/** It only keeps its place while the counts are not known. */
export function DaySummary({ counts, isFuture }: { counts?: DayCounts; isFuture: boolean }) {
  const { localize, localizeNum } = useLocalization();
  const { fontFamily, fontWeight } = useFontStyle('body1Bold');
  if (!counts) return <View style={styles.summary} />;
  const [key, numbers] = summaryOf(counts, isFuture);
  return (
    <View style={styles.summary}>
      <LumetraParsedText
        variant="body1Regular"
        parse={[
          {
            pattern: /\*(.*?)\*/,
            style: { fontFamily, fontWeight },
            renderText: (text) => text.replaceAll('*', ''),
          },
        ]}
      >
        {localize(
          key,
          numbers.map((count) => localizeNum(count)),
        )}
      </LumetraParsedText>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: 0, width: '100%', aspectRatio: 375 / 244 },
  // One point beyond the picture, so that no edge shows where its height is a fraction.
  fade: { position: 'absolute', bottom: -1, width: '100%', height: scaleHeight(120) },
  date: { marginTop: scaleWidth(32), marginHorizontal: scaleWidth(16) },
  summary: {
    minHeight: scaleWidth(164),
    justifyContent: 'flex-end',
    // Keeps the first of three lines below the picture.
    paddingTop: scaleWidth(116),
    marginHorizontal: scaleWidth(16),
  },
});
