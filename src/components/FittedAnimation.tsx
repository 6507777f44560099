import { LottieAnimation, type LottieAnimationProps } from '@orlenta/platform';

import type { SizedAnimation } from '#/assets/animations/sized';

interface FittedAnimationProps extends Pick<LottieAnimationProps, 'loop' | 'onAnimationFinish' | 'style'> {
  animation: SizedAnimation;
}

/** Plays as wide as its place is, in the animation's own proportions. */
export const FittedAnimation = ({ animation, style, ...props }: FittedAnimationProps) => (
  <LottieAnimation
    {...props}
    autoPlay
    source={animation.asset}
    style={[{ width: '100%', aspectRatio: animation.aspectRatio }, style]}
  />
);
