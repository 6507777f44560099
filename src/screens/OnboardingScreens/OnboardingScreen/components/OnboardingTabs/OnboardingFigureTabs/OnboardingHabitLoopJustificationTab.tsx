import { LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  FadeIn,
  FadeInDown,
  FadeInLeft,
  FadeInRight,
  FadeInUp,
} from 'react-native-reanimated';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import { mirroredInRtl } from '#/components/mirroredInRtl';
import { IS_RTL } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';

import { Explanation } from '../OnboardingJustificationTabs/Explanation';
import type { OnboardingTabProps } from '../OnboardingTabProps';
import { CENTRED } from '../shared/texts';
import { FigurePage } from './FigurePage';

const LABEL_FADE_MS = 500;
const [FadeInStart, FadeInEnd] = IS_RTL ? [FadeInRight, FadeInLeft] : [FadeInLeft, FadeInRight];

/** In the order of their entrance. */
const LABELS = [
  {
    text: 'justificationScreen_habitLoop_reward_text',
    Fade: FadeInStart,
    place: { start: scaleWidth(4), end: scaleWidth(228) },
  },
  { text: 'justificationScreen_habitLoop_cue_text', Fade: FadeInUp, place: { top: scaleHeight(48) } },
  {
    text: 'justificationScreen_habitLoop_craving_text',
    Fade: FadeInEnd,
    place: { start: scaleWidth(228), end: scaleWidth(4) },
  },
  {
    text: 'justificationScreen_habitLoop_response_text',
    Fade: FadeInDown,
    place: { bottom: scaleHeight(48) },
  },
] as const;

function HabitLoop() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const [areLabelsShown, setAreLabelsShown] = useState(false);
  return (
    <View style={styles.loop}>
      <LottieAnimation
        autoPlay
        source={AppAnimations.habitLoop}
        onAnimationFinish={() => setAreLabelsShown(true)}
        style={[StyleSheet.absoluteFill, mirroredInRtl]}
      />
      <Animated.View entering={FadeIn.duration(1500).easing(Easing.linear)} style={styles.centre}>
        <LumetraText {...CENTRED} variant="headline2" numberOfLines={2} adjustsFontSizeToFit>
          {localize('justificationScreen_habitLoop_center_text')}
        </LumetraText>
      </Animated.View>
      {areLabelsShown &&
        LABELS.map(({ text, Fade, place }, index) => (
          <Animated.View
            key={text}
            entering={Fade.duration(LABEL_FADE_MS)
              .delay(index * LABEL_FADE_MS)
              .easing(Easing.linear)}
            style={[styles.label, place]}
          >
            <LumetraText
              {...CENTRED}
              variant="headline3"
              color={themeValueProvider.getColor('globalUiOpacityWhite')}
              numberOfLines={1}
              adjustsFontSizeToFit
            >
              {localize(text)}
            </LumetraText>
          </Animated.View>
        ))}
    </View>
  );
}

export function OnboardingHabitLoopJustificationTab({ isTabVisible, footerHeight }: OnboardingTabProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const tint = themeValueProvider.getColor('habitInsertOrUpdateScreenBackgroundColor');
  return (
    <FigurePage tint={tint} isTabVisible={isTabVisible} footerHeight={footerHeight}>
      <HabitLoop />
      <Explanation
        title="justificationScreen_habitLoop_title_text"
        description="justificationScreen_habitLoop_explanation_text"
        emphasisColor="habitOrange100"
      />
    </FigurePage>
  );
}

const styles = StyleSheet.create({
  loop: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: scaleWidth(327),
    height: scaleWidth(327),
    marginTop: scaleHeight(102),
    marginBottom: scaleHeight(39),
  },
  centre: { width: scaleWidth(100) },
  label: { position: 'absolute' },
});
