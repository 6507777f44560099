import type { ComponentType, ReactNode } from 'react';
import { Svg, type SvgProps } from 'react-native-svg';

import { useLumetraTheme } from '../provider';
import { ICON_SIZE_MAPPING, type IconSize, type LumetraColorKey } from '../theme';

export interface LumetraIconProps extends Omit<SvgProps, 'color' | 'fillOpacity'> {
  /** Side of the box; `width` and `height` override it. */
  size?: IconSize | null;
  /** Colour of the glyph; the theme's "iconDefaultColor" when absent or empty. */
  color?: string | null;
  /** Colour of the disc under a circular icon; the theme's "iconDefaultFillColor" when absent or empty. */
  fillColor?: string | null;
  /** Opacity of the disc of `IcCircularCheck`, `IcCircularMinus` and `IcCircularPlus`; 0.8 when absent. */
  fillOpacity?: number | null;
}

/** An icon component, for props whose owner sets the size and colour. */
export type LumetraIcon = ComponentType<LumetraIconProps>;

/** The root Svg. The caller's props override its defaults; colours and opacity apply to the shapes only. */
export function IconBox({
  size,
  color: _color,
  fillColor: _fillColor,
  fillOpacity: _fillOpacity,
  ...rest
}: LumetraIconProps & { children: ReactNode }) {
  const side = ICON_SIZE_MAPPING[size ?? 'default'];
  // Icons are decorative; the enclosing control has the accessible name.
  return <Svg aria-hidden width={side} height={side} fill="none" {...rest} />;
}

/** The caller's colour, else the theme's. The theme is read only for the fallback. */
export function useIconColor(
  chosen: string | null | undefined,
  colorKey: LumetraColorKey,
  takesEmptyColor = false,
): string {
  const { themeValueProvider } = useLumetraTheme();
  return chosen || (takesEmptyColor && chosen === '') ? chosen : themeValueProvider.getColor(colorKey);
}
