import {
  LiveRegion,
  LumetraButton,
  scaleHeight,
  scaleWidth,
  SCREEN_WIDTH,
  useLocalization,
  useLumetraText,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import { ignoreDoublePress, Image, LottieAnimation } from '@orlenta/platform';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  FadeInDown,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import { IS_RTL } from '#/constants/AppConstantsIndex';

import type { OnboardingTabProps } from './OnboardingTabProps';
import { PageTitle } from '../../../components/PageTitle';
import { OnboardingTabImages } from './shared/images';
import { useIsPageFocused } from './shared/pageFocus';
import { EmphasisedText } from './shared/texts';

const SPEECH = ['onboardingScreen_mascot_greeting_text', 'onboardingScreen_mascot_CTA_text'] as const;
const POSES = [AppAnimations.hiThere, AppAnimations.comeOn];
/** The offset of the speech text before it slides in. */
const OFFSCREEN_OFFSET_X = IS_RTL ? -SCREEN_WIDTH : SCREEN_WIDTH;
const SLIDE_IN = { duration: 500, easing: Easing.bezier(0.6, 0, 0.8, 0.8) };

/** The mascot's greeting, followed by its call to action. */
export function OnboardingCharIntroTab({
  id,
  tabState,
  isTabVisible,
  onChange,
  onNextPress,
}: OnboardingTabProps) {
  const { localize } = useLocalization();
  const bottomDistance = useScreenBottomDistance();
  const { style: largeText } = useLumetraText({ variant: 'superiorSmall' });
  // Kept with the answers, because the pager drops the page when it is left.
  const step = 'line' in tabState && tabState.line ? 1 : 0;
  const offset = useSharedValue(OFFSCREEN_OFFSET_X);

  const isFocused = useIsPageFocused(isTabVisible);
  useEffect(() => {
    // The greeting waits for the end of the page change; the second line follows the press at once.
    if (isFocused || step > 0) offset.set(withTiming(0, SLIDE_IN));
  }, [isFocused, offset, step]);

  // Downloaded ahead, so that the mascot does not vanish between its poses.
  useEffect(() => void AppAnimations.comeOn().catch(() => {}), []);

  const onPress = () => {
    if (step > 0) return onNextPress();
    // The next press leaves the page, before the second line has come into view.
    ignoreDoublePress();
    offset.set(OFFSCREEN_OFFSET_X);
    onChange(id, { line: 1 });
  };

  const speechStyle = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  return (
    <View style={styles.page}>
      <Image
        accessibilityLabel=""
        source={OnboardingTabImages.greetingsBackground}
        contentFit="fill"
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.mascot}>
        <Animated.View style={[styles.speech, speechStyle]}>
          <LiveRegion text={localize(SPEECH[step]!)}>
            <PageTitle>
              <EmphasisedText textKey={SPEECH[step]!} variant="headline2" emphasis={largeText} />
            </PageTitle>
          </LiveRegion>
        </Animated.View>
        <LottieAnimation key={step} autoPlay source={POSES[step]!} style={styles.animation} />
      </View>
      <Animated.View entering={FadeInDown} style={[styles.button, { paddingBottom: bottomDistance }]}>
        <LumetraButton
          size="large"
          title={localize('onboardingScreen_continueButton_text')}
          onPress={onPress}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  mascot: {
    flex: 1,
    alignItems: 'center',
    gap: scaleHeight(12),
    paddingTop: scaleHeight(96),
    paddingHorizontal: scaleWidth(24),
  },
  // The mascot stays where it is when the text grows.
  speech: { justifyContent: 'flex-end', height: scaleHeight(144) },
  animation: { width: scaleWidth(327), aspectRatio: 327 / 306 },
  button: { paddingHorizontal: scaleWidth(24) },
});
