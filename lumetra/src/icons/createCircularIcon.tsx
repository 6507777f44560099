import { Circle } from 'react-native-svg';

import { Glyph, type GlyphProps } from './createIcon';
import { IconBox, useIconColor, type LumetraIcon, type LumetraIconProps } from './IconBox';

interface Disc extends Pick<GlyphProps, 'nonZero'> {
  width?: 24 | 32;
  opacity?: number | ((props: LumetraIconProps) => number);
  /** A colour that the caller can't change. */
  color?: string;
}

const GLYPH_TO_BOX_RATIO = 20 / 32;
/** Browsers round the clip of a box with a fractional size, which would flatten the edge of the disc. */
const UNCLIPPED = { overflow: 'visible' } as const;

/** `fillOpacity` of the three icons that take one. */
export const givenOpacity = ({ fillOpacity }: LumetraIconProps) => fillOpacity ?? 0.8;

/** An icon on a disc that fills its box. */
export function createCircularIcon(
  paths: readonly string[],
  { width = 32, opacity = 0.8, color: fixedColor, nonZero }: Disc = {},
): LumetraIcon {
  const inset = (width * (1 - GLYPH_TO_BOX_RATIO)) / 2;
  // Glyphs begin with a relative move, so a move before it shifts them whole.
  const centred = paths.map((path) => `M${inset} ${inset}${path}`);
  const middle = width / 2;

  return function CircularIcon(props) {
    const color = useIconColor(props.color, 'iconDefaultColor');
    const discColor = useIconColor(fixedColor ?? props.fillColor, 'iconDefaultFillColor');
    return (
      <IconBox viewBox={`0 0 ${width} ${width}`} {...props} style={[UNCLIPPED, props.style]}>
        <Circle
          cx={middle}
          cy={middle}
          r={middle}
          fill={discColor}
          opacity={typeof opacity === 'number' ? opacity : opacity(props)}
        />
        <Glyph paths={centred} color={color} nonZero={nonZero} />
      </IconBox>
    );
  };
}
