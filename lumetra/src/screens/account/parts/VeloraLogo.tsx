import { useId } from 'react';
import { Circle, ClipPath, Defs, G, Path, Rect, Svg, type SvgProps } from 'react-native-svg';

import { Glyph } from '../../../icons/createIcon';
import { velora } from '../../../icons/outlines/logos';
import { scaleWidth } from '../../../scaling';

/** The Velora logo and wordmark. */
export function VeloraLogo(props: SvgProps) {
  const clip = useId();
  return (
    <Svg
      aria-hidden
      width={scaleWidth(169)}
      height={scaleWidth(32)}
      viewBox="0 0 169 32"
      fill="none"
      {...props}
    >
      <Defs>
        <ClipPath id={clip}>
          <Rect width={168.533} height={32} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${clip})`}>
        <Circle cx={16} cy={16} r={16} fill="#FF6243" />
        <Path d="M16 24.7C11 22.3 8 17.3 8 10c5.7 1 9.3 6.7 8 14.7Z" fill="#FEAEBB" />
        <Path d="M16 24.7c-2-8.4 1.7-15 8.7-16.7 1 7.7-2.7 13.7-8.7 16.7Z" fill="#fff" />
        <G transform="translate(42 4.5) scale(1.05)">
          <Glyph paths={velora} color="#230871" />
        </G>
      </G>
    </Svg>
  );
}
