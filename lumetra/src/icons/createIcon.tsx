import type { ComponentType } from 'react';
import { Path, Svg, type SvgProps } from 'react-native-svg';

import { scaleWidth } from '../scaling';

const ICON_SIZE_MAPPING = {
  smaller: scaleWidth(12),
  small: scaleWidth(16),
  medium: scaleWidth(20),
  default: scaleWidth(24),
  big: scaleWidth(28),
  large: scaleWidth(32),
  massive: scaleWidth(48),
};

export type IconSize = keyof typeof ICON_SIZE_MAPPING;

export interface LumetraIconProps extends Omit<SvgProps, 'color' | 'fillOpacity'> {
  size?: IconSize | null;
  /** Colour of the glyph; the theme's "iconDefaultColor" when absent. */
  color?: string | null;
  /** Colour of the disc under a circular icon; the theme's "iconDefaultFillColor" when absent. */
  fillColor?: string | null;
  fillOpacity?: number | null;
}

export type LumetraIcon = ComponentType<LumetraIconProps>;

export function createIcon(path: string): LumetraIcon {
  return function Icon(props) {
    const side = ICON_SIZE_MAPPING[props.size ?? 'default'];
    return (
      <Svg width={side} height={side} viewBox="0 0 20 20" fill="none" {...(props as SvgProps)}>
        <Path fill={props.color || 'rgba(36, 46, 66, 1)'} fillRule="evenodd" d={path} />
      </Svg>
    );
  };
}
