import {
  IcCircularChevronLeft,
  IcCircularClose,
  LumetraPressable,
  scaleHeight,
  scaleWidth,
  SCREEN_HEIGHT,
  useControlName,
  useToastsBelowHeader,
} from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import type { OnboardingConfig } from '#/config/AppConfigIndex';
import { Events } from '#/constants/events';
import {
  ONBOARDING_FIRST_HEADER_LOTTIE_TAB_IDS,
  ONBOARDING_SECOND_HEADER_LOTTIE_TAB_IDS,
  ONBOARDING_TABS_DISPLAY_CONFIG,
  OnboardingTabId,
} from '#/constants/onboarding';
import { useTypedLumetraTheme } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';

import { getBackButtonTypeForTab } from '../pageFrame';
import { HeaderScene, type HeaderSceneProps } from './HeaderScene';
import { ProgressBar } from './ProgressBar';

/** The height of the header on question pages. */
export const ONBOARDING_HEADER_HEIGHT = scaleHeight(332);

function animationOf(tabId: OnboardingTabId) {
  if (ONBOARDING_FIRST_HEADER_LOTTIE_TAB_IDS.includes(tabId))
    return AppAnimations.onboardingHeaderAnimationOne;
  if (ONBOARDING_SECOND_HEADER_LOTTIE_TAB_IDS.includes(tabId))
    return AppAnimations.onboardingHeaderAnimationTwo;
  return AppAnimations.onboardingHeaderAnimationThree;
}

interface HeaderButtonProps {
  currentTabId: OnboardingTabId;
  onboardingConfig: OnboardingConfig;
  onBackPress: () => void;
  onNextPress: () => void;
}

function HeaderButton({ currentTabId, onboardingConfig, onBackPress, onNextPress }: HeaderButtonProps) {
  const nameOf = useControlName();
  const { top } = useSafeAreaInsets();
  useToastsBelowHeader('screen');
  const type = getBackButtonTypeForTab(currentTabId, onboardingConfig);
  if (type === 'none') return null;
  return (
    <LumetraPressable
      hitSlop={scaleWidth(8)}
      accessibilityLabel={nameOf(type === 'back' ? 'back' : 'close')}
      onPress={() => {
        if (type === 'back') return onBackPress();
        if (currentTabId === OnboardingTabId.FIRST_HABIT_START)
          logEvent(Events.ONBOARDING_FIRST_HABIT_CLOSED);
        onNextPress();
      }}
      style={[styles.button, { top: top + scaleHeight(12) }]}
    >
      {type === 'back' ? <IcCircularChevronLeft size="large" /> : <IcCircularClose size="large" />}
    </LumetraPressable>
  );
}

interface OnboardingHeaderProps extends HeaderButtonProps, HeaderSceneProps {
  totalTabs: number;
  /** Position of the page among those that show the progress, counted from 1; 0 for other pages. */
  currentTabNumber: number;
}

/** The back or close button. Question pages also get the mascot and the progress bar. */
export function OnboardingHeader(props: OnboardingHeaderProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const [stripHeight, setStripHeight] = useState(0);
  const { currentTabId } = props;
  if (!ONBOARDING_TABS_DISPLAY_CONFIG[currentTabId].displayProgress) return <HeaderButton {...props} />;
  return (
    <View style={styles.header}>
      <HeaderScene {...props} />
      <LottieAnimation
        key={currentTabId}
        autoPlay
        source={animationOf(currentTabId)}
        style={[styles.mascot, { bottom: stripHeight }]}
      />
      <HeaderButton {...props} />
      <View
        onLayout={({ nativeEvent }) => setStripHeight(nativeEvent.layout.height)}
        style={[styles.strip, { backgroundColor: themeValueProvider.getColor('globalUiOpacityWhite') }]}
      >
        <ProgressBar totalTabs={props.totalTabs} currentTabNumber={props.currentTabNumber} />
      </View>
    </View>
  );
}

const MASCOT_HEIGHT = SCREEN_HEIGHT * 0.39;
const STRIP_RADIUS = scaleWidth(24);

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    height: ONBOARDING_HEADER_HEIGHT,
    overflow: 'hidden',
  },
  button: { position: 'absolute', start: scaleWidth(16), borderRadius: scaleWidth(16) },
  mascot: { position: 'absolute', alignSelf: 'center', height: MASCOT_HEIGHT, aspectRatio: 375 / 322 },
  strip: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    paddingTop: scaleHeight(20),
    paddingBottom: scaleHeight(8),
    borderTopStartRadius: STRIP_RADIUS,
    borderTopEndRadius: STRIP_RADIUS,
  },
});
