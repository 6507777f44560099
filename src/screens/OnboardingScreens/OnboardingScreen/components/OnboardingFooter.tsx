import {
  LumetraButton,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
  VerticalGradient,
} from '@orlenta/lumetra';
import { useEffect } from 'react';
import { type LayoutRectangle, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { ONBOARDING_TABS_DISPLAY_CONFIG, type OnboardingTabId } from '#/constants/onboarding';
import { useTypedLumetraTheme } from '#/hooks';

import { getOnboardingButtonTitle } from './pageFrame';

const FADE_IN_MS = 500;

interface OnboardingFooterProps {
  currentTabId: OnboardingTabId;
  onNextPress: () => void;
  isNextButtonLoading: boolean;
  isNextButtonDisabled: boolean;
  hasCompletionFailed: boolean;
  /** Reports the layout of the button area. */
  onLayout: (layout: LayoutRectangle) => void;
}

/** The "Continue" button, for pages that have no button of their own. */
export function OnboardingFooter({
  currentTabId,
  onNextPress,
  isNextButtonLoading,
  isNextButtonDisabled,
  hasCompletionFailed,
  onLayout,
}: OnboardingFooterProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const bottomDistance = useScreenBottomDistance();
  const { footerDisplayType, footerPosition, goesOnByItself } = ONBOARDING_TABS_DISPLAY_CONFIG[currentTabId];
  const isShown = footerDisplayType === 'next' || (goesOnByItself && hasCompletionFailed);
  const opacity = useSharedValue(0);

  // Only the first button fades in; later ones are there with their page.
  useEffect(() => {
    if (isShown) opacity.set(withTiming(1, { duration: FADE_IN_MS }));
  }, [isShown, opacity]);

  const buttonStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  if (!isShown) return null;
  const white = themeValueProvider.getColor('globalUiOpacityWhite');
  const hasBackground = footerPosition === 'relative';
  return (
    <View style={[styles.footer, hasBackground && { backgroundColor: white }]}>
      {hasBackground && (
        <VerticalGradient
          stops={[
            [0, themeValueProvider.getColor('transparentWhite')],
            [1, white],
          ]}
          style={styles.edge}
        />
      )}
      <Animated.View
        onLayout={({ nativeEvent }) => onLayout(nativeEvent.layout)}
        style={[styles.button, { paddingBottom: bottomDistance }, buttonStyle]}
      >
        <LumetraButton
          size="large"
          title={localize(getOnboardingButtonTitle(currentTabId))}
          disabled={isNextButtonDisabled}
          loading={isNextButtonLoading}
          onPress={onNextPress}
        />
      </Animated.View>
    </View>
  );
}

const EDGE_HEIGHT = scaleHeight(24);

const styles = StyleSheet.create({
  footer: { position: 'absolute', bottom: 0, start: 0, end: 0 },
  edge: { position: 'absolute', start: 0, end: 0, top: scaleHeight(2) - EDGE_HEIGHT, height: EDGE_HEIGHT },
  button: { paddingHorizontal: scaleWidth(24) },
});
