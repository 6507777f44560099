import { LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet } from 'react-native';
import Animated, { FadeInUp, FadeOutDown } from 'react-native-reanimated';
import { Path } from 'react-native-svg';

import { createIllustration } from '#/assets/illustrations/createIllustration';
import { useTypedLumetraTheme } from '#/hooks';

const FADE_MS = 750;

const SvgLeftAndRightSwipeArrow = createIllustration(
  68,
  20,
  <Path
    d="M3 15Q34-5 65 15M6 6.5 3 15l9 1.2M62 6.5l3 8.5-9 1.2"
    stroke="currentColor"
    strokeWidth={2.4}
    strokeLinecap="round"
    strokeLinejoin="round"
  />,
);

/** Positioned at the bottom of its parent, between the two buttons. */
export function SwipeHint() {
  const { localize } = useLocalization();
  const white = useTypedLumetraTheme().themeValueProvider.getColor('globalUiOpacityWhite');
  return (
    <Animated.View
      entering={FadeInUp.duration(FADE_MS)}
      exiting={FadeOutDown.duration(FADE_MS)}
      style={styles.hint}
    >
      <SvgLeftAndRightSwipeArrow color={white} />
      <LumetraText
        variant="body3SemiBold"
        color={white}
        alignSelf="center"
        textAlign="center"
        margin={{ top: scaleHeight(16) }}
      >
        {localize('motivationBanner_swipe_text')}
      </LumetraText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  hint: {
    position: 'absolute',
    start: scaleWidth(40),
    end: scaleWidth(40),
    bottom: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
});
