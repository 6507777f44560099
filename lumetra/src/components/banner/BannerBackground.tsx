import { isRightToLeft } from '@orlenta/platform';
import { useId } from 'react';
import { StyleSheet } from 'react-native';
import { Defs, RadialGradient, Rect, Stop, Svg } from 'react-native-svg';

import { scaleWidth } from '../../scaling';

/** The banner's radial gradient, mirrored in right-to-left layouts. */
export function BannerBackground() {
  const id = useId();
  return (
    <Svg aria-hidden width="100%" height="100%" style={[styles.fill, isRightToLeft && styles.mirrored]}>
      <Defs>
        <RadialGradient
          id={id}
          cx="0"
          cy="0"
          r="1.07"
          gradientUnits="userSpaceOnUse"
          gradientTransform="rotate(23.878 3.057 91.238) scale(254.103 178.179)"
        >
          <Stop offset="0" stopColor="#FF664C" />
          <Stop offset="1" stopColor="#5453E3" />
        </RadialGradient>
      </Defs>
      <Rect width="100%" height="100%" rx={scaleWidth(4)} fill={`url(#${id})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  mirrored: { transform: [{ scaleX: -1 }] },
});
