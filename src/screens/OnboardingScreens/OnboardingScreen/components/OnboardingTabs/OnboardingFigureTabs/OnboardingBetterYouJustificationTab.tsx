import { LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, FadeIn, FadeInLeft } from 'react-native-reanimated';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import { mirroredInRtl } from '#/components/mirroredInRtl';
import { useTypedLumetraTheme } from '#/hooks';

import { Explanation } from '../OnboardingJustificationTabs/Explanation';
import type { OnboardingTabProps } from '../OnboardingTabProps';
import { CENTRED } from '../shared/texts';
import { FigurePage } from './FigurePage';
import { tilted } from './tilted';

const FADE_MS = 500;
const BADGE_DELAY_MS = 2500;

const LEGEND = [
  { text: 'justificationScreen_graphChart_expectation_text', color: 'globalUiCoolGray400' },
  { text: 'justificationScreen_graphChart_actually_text', color: 'habitGreen100' },
] as const;

function GrowthGraph() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const axis = {
    variant: 'footnote1SemiBold',
    color: themeValueProvider.getColor('globalUiCoolGray400'),
  } as const;
  return (
    <View style={styles.graph}>
      <LottieAnimation
        autoPlay
        source={AppAnimations.graphGoal}
        style={[StyleSheet.absoluteFill, mirroredInRtl]}
      />
      <LumetraText {...axis}>{localize('justificationScreen_graphChart_resultTitle_text')}</LumetraText>
      <Animated.View
        entering={FadeInLeft.duration(FADE_MS).easing(Easing.linear)}
        style={[styles.legend, { backgroundColor: themeValueProvider.getColor('globalUiCoolGray25') }]}
      >
        {LEGEND.map(({ text, color }) => (
          <View key={text} style={styles.legendRow}>
            <View style={[styles.swatch, { backgroundColor: themeValueProvider.getColor(color) }]} />
            <LumetraText {...axis} variant="footnote2SemiBold" alignSelf="center">
              {localize(text)}
            </LumetraText>
          </View>
        ))}
      </Animated.View>
      <Animated.View entering={FadeIn.duration(FADE_MS).delay(BADGE_DELAY_MS)} style={styles.badgePosition}>
        <View
          style={[
            styles.badge,
            tilted(-4),
            { backgroundColor: themeValueProvider.getColor('habitGreen100') },
          ]}
        >
          <LumetraText
            {...CENTRED}
            variant="ctaRegular"
            color={themeValueProvider.getColor('globalUiOpacityWhite')}
          >
            {localize('justificationScreen_graphChart_37xbetter_text')}
          </LumetraText>
        </View>
      </Animated.View>
      <View style={styles.timeAxis}>
        <LumetraText {...axis}>{localize('justificationScreen_graphChart_now_text')}</LumetraText>
        <LumetraText {...axis}>{localize('justificationScreen_graphChart_nextYear_text')}</LumetraText>
      </View>
    </View>
  );
}

export const OnboardingBetterYouJustificationTab = ({ isTabVisible, footerHeight }: OnboardingTabProps) => (
  <FigurePage tint="rgba(238, 249, 229, 1)" isTabVisible={isTabVisible} footerHeight={footerHeight}>
    <GrowthGraph />
    <Explanation
      title="justificationScreen_graphChart_title_text"
      description="justificationScreen_graphChart_explanation_text"
      emphasisColor="habitGreen100"
    />
  </FigurePage>
);

const styles = StyleSheet.create({
  graph: {
    justifyContent: 'space-between',
    width: '100%',
    aspectRatio: 323 / 248,
    marginTop: scaleHeight(120),
    marginBottom: scaleHeight(56),
    paddingHorizontal: scaleWidth(24),
  },
  legend: {
    position: 'absolute',
    top: scaleWidth(44),
    start: scaleWidth(48),
    gap: scaleHeight(8),
    padding: scaleWidth(4),
    borderRadius: scaleWidth(8),
  },
  legendRow: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(4) },
  swatch: { width: scaleWidth(16), height: scaleWidth(16), borderRadius: scaleWidth(6) },
  badgePosition: { position: 'absolute', top: scaleWidth(24), end: scaleWidth(24) },
  badge: { paddingVertical: scaleWidth(4), paddingHorizontal: scaleWidth(8), borderRadius: scaleWidth(8) },
  timeAxis: { flexDirection: 'row', justifyContent: 'space-between' },
});
