import { HeaderFade, LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTypedLumetraTheme } from '#/hooks';

import { useHeaderFade } from '../components/useHeaderFade';

interface AnimatedStickyHeaderProps {
  /** The scroll offsets between which the bar fades in. Without it the title simply shows. */
  animationInfo?: { animationBegin: number; animationEnd: number; animationProgress: SharedValue<number> };
}

/** The title bar that takes over from the big title. Screen readers already have that one. */
export function AnimatedStickyHeader({ animationInfo }: AnimatedStickyHeaderProps) {
  const { localize } = useLocalization();
  const white = useTypedLumetraTheme().themeValueProvider.getColor('globalUiOpacityWhite');
  const paddingTop = useSafeAreaInsets().top + scaleWidth(8);
  const atRest = useSharedValue(0);
  const { animationBegin = 0, animationEnd = 1, animationProgress = atRest } = animationInfo ?? {};
  const { background, fadeIn } = useHeaderFade(animationProgress, animationBegin, animationEnd);
  return (
    <Animated.View aria-hidden style={[styles.bar, { paddingTop }, background, animationInfo && fadeIn]}>
      {animationInfo && <HeaderFade color={white} />}
      <LumetraText
        variant="body1SemiBold"
        alignSelf="center"
        margin={{ horizontal: scaleWidth(24), top: scaleHeight(4), bottom: scaleHeight(16) }}
      >
        {localize('discoverScreen_title_text')}
      </LumetraText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, start: 0, end: 0, pointerEvents: 'none' },
});
