import { useControlName } from '@orlenta/lumetra';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { SizedAnimation } from '#/assets/animations/sized';

import { FittedAnimation } from './FittedAnimation';
import { mirroredInRtl } from './mirroredInRtl';

/** An animated skeleton that fills its parent's width. Screen readers hear one progress bar. */
export function SkeletonAnimation({
  animation,
  style,
}: {
  animation: SizedAnimation;
  style?: StyleProp<ViewStyle>;
}) {
  const nameOf = useControlName();
  return (
    <View
      accessible
      role="progressbar"
      aria-label={nameOf('loading')}
      style={[{ overflow: 'hidden', flexShrink: 1 }, mirroredInRtl, style]}
    >
      <FittedAnimation loop animation={animation} />
    </View>
  );
}
