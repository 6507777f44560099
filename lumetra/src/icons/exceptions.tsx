import { useId } from 'react';
import { Defs, Path, RadialGradient, Stop, Svg } from 'react-native-svg';

import { scaleWidth } from '../scaling';
import { Glyph } from './createIcon';
import { IconBox, useIconColor, type LumetraIconProps } from './IconBox';
import { instagramColor } from './outlines/brands';
import { badgeWithCheck } from './outlines/controls';
import { letterV, velora } from './outlines/logos';

/** The check stays white on a badge of any colour. */
export function IcBadgeWithCheck(props: LumetraIconProps) {
  return (
    <IconBox viewBox="0 0 20 20" {...props}>
      <Glyph paths={badgeWithCheck} color={useIconColor(props.color, 'iconDefaultColor')} />
      <Path
        d="M6.9 10.2l2.2 2.2 4-4.4"
        stroke="#fff"
        strokeWidth={1.17188}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </IconBox>
  );
}

const INSTAGRAM_COLORS = [
  [0.052, '#FEDA77'],
  [0.297, '#F58529'],
  [0.552, '#DD2A7B'],
  [0.776, '#8134AF'],
  [0.984, '#515BD4'],
] as const;

/** Takes a size and nothing else. */
export function IcInstagramColor({ size }: LumetraIconProps) {
  // The id must be unique: two gradients with the same id on a page would both render as the first.
  const gradient = useId();
  return (
    <IconBox viewBox="0 0 20 20" size={size}>
      <Defs>
        <RadialGradient
          id={gradient}
          cx={0}
          cy={0}
          r={1}
          gradientUnits="userSpaceOnUse"
          gradientTransform="translate(8.49919 16) rotate(-109.652) scale(14.8659 14.8644)"
        >
          {INSTAGRAM_COLORS.map(([offset, color]) => (
            <Stop key={color} offset={offset} stopColor={color} />
          ))}
        </RadialGradient>
      </Defs>
      <Glyph paths={instagramColor} color={[`url(#${gradient})`, 'white']} />
    </IconBox>
  );
}

/** The Velora wordmark. It ignores `size`; use `width` and `height`. */
export function IcVeloraLogo({ size: _size, color, ...rest }: LumetraIconProps) {
  return (
    <IconBox viewBox="0 0 120 22" width={scaleWidth(120)} height={scaleWidth(22)} {...rest}>
      <Glyph paths={velora} color={useIconColor(color, 'globalUiCoolGray200', true)} />
    </IconBox>
  );
}

/** The Velora initial. */
export function IcLetterVLogo({
  width,
  height,
  color,
}: Pick<LumetraIconProps, 'width' | 'height' | 'color'>) {
  return (
    <Svg width={width || scaleWidth(22)} height={height || scaleWidth(29)} viewBox="0 0 22 29" fill="none">
      <Glyph paths={letterV} color={color || '#fff'} />
    </Svg>
  );
}
