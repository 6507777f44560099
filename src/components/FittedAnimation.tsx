import { LottieAnimation, type LottieAnimationProps } from '@orlenta/platform';
import { View } from 'react-native';

import type { SizedAnimation } from '#/assets/animations/sized';
import { useAppStore } from '#/stores';

interface FittedAnimationProps extends Pick<LottieAnimationProps, 'loop' | 'onAnimationFinish' | 'style'> {
  animation: SizedAnimation;
}

/** An animation that fills its parent's width and keeps its aspect ratio. */
export function FittedAnimation({ animation, style, ...props }: FittedAnimationProps) {
  const isSplashClosed = useAppStore((state) => state.isSplashClosed);
  const box = [{ width: '100%', aspectRatio: animation.aspectRatio } as const, style];
  // It is hidden behind the splash, and the player would be part of the first download.
  if (!isSplashClosed) return <View style={box} />;
  return <LottieAnimation {...props} autoPlay source={animation.asset} style={box} />;
}
