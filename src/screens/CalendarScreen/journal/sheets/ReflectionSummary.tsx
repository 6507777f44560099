import {
  type LocalizationKey,
  LumetraColorEditor,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useLocalization,
  VerticalGradient,
} from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MoodSummaryCard, useMoodColors } from '#/components/MoodSummaryCard';
import { IS_RTL } from '#/constants/AppConstantsIndex';

import { MoodBackgroundImage } from '../../reflection/MoodBackgroundImage';
import type { MoodLogData } from '../../reflection/moodLogData';
import { Paper } from '../../reflection/Paper';
import { TiltedTags } from '../../reflection/TagItem';

export function ReflectionSummary({ mood, feelings = [], influencedFeelings, note }: MoodLogData) {
  const { accent } = useMoodColors(mood);
  return (
    <>
      <Section title="dailyReflectionSummarySheet_moodSection_title_text">
        <MoodSummaryCard type={mood} style={styles.mood} />
      </Section>
      {feelings.length > 0 && (
        <Section title="dailyReflectionSummarySheet_feelingsSection_title_text">
          <View style={styles.tags}>
            <TiltedTags tags={feelings} color={accent} />
          </View>
        </Section>
      )}
      {influencedFeelings && (
        <Section title="dailyReflectionSummarySheet_influenceSection_title_text">
          <View style={styles.tags}>
            <TiltedTags tags={influencedFeelings} color={accent} />
          </View>
        </Section>
      )}
      {!!note && (
        <View style={styles.note}>
          <Paper />
          <LumetraText
            variant="body1Regular"
            hasOwnDirection
            limitLargeScaling
            numberOfLines={11}
            alignSelf="stretch"
          >
            {note}
          </LumetraText>
        </View>
      )}
    </>
  );
}

function Section({ title, children }: { title: LocalizationKey; children: ReactNode }) {
  const { localize } = useLocalization();
  return (
    <View style={styles.section}>
      <LumetraText variant="headline3" alignSelf="center" textAlign="center">
        {localize(title)}
      </LumetraText>
      {children}
    </View>
  );
}

/** The mood's sunburst at the top of the sheet, and a band of its colour behind a longer summary. */
export function SummaryBackground({ mood, feelings, influencedFeelings, note }: MoodLogData) {
  const { accent } = useMoodColors(mood);
  const Sunburst = MoodBackgroundImage[mood];
  const clear = LumetraColorEditor.setOpacityForRgba(accent, 0);
  const tint = LumetraColorEditor.setOpacityForRgba(accent, 0.08);
  return (
    <View aria-hidden style={StyleSheet.absoluteFill}>
      <Sunburst />
      {!!(feelings || influencedFeelings || note) && (
        <View style={styles.band}>
          <VerticalGradient
            stops={[
              [0, clear],
              [0.4, tint],
              [0.6, tint],
              [1, clear],
            ]}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: scaleHeight(16) },
  mood: { transform: [{ rotate: IS_RTL ? '1.5deg' : '-1.5deg' }] },
  tags: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: scaleWidth(8) },
  note: {
    alignSelf: 'center',
    width: scaleWidth(311),
    height: scaleWidth(296),
    paddingTop: scaleWidth(14),
    paddingStart: scaleWidth(60),
    paddingEnd: scaleWidth(16),
    transform: [{ rotate: IS_RTL ? '3deg' : '-3deg' }],
  },
  band: { position: 'absolute', bottom: scaleHeight(31), width: '100%', height: scaleHeight(400) },
});
