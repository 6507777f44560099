import type { ComponentType, ReactNode } from 'react';
import { Svg, type SvgProps } from 'react-native-svg';

import { useLumetraTheme } from '../provider';
import { ICON_SIZE_MAPPING, type IconSize, type LumetraColorKey } from '../theme';

export interface LumetraIconProps extends Omit<SvgProps, 'color' | 'fillOpacity'> {
  /** Side of the box; `width` and `height` win over it. */
  size?: IconSize | null;
  /** Colour of the glyph; the theme's "iconDefaultColor" when absent or empty. */
  color?: string | null;
  /** Colour of the disc under a circular icon; the theme's "iconDefaultFillColor" when absent or empty. */
  fillColor?: string | null;
  /** Opacity of the disc of `IcCircularCheck`, `IcCircularMinus` and `IcCircularPlus`; 0.8 when absent. */
  fillOpacity?: number | null;
}

/** An icon as a value: what takes one draws it in a size and colour of its own. */
export type LumetraIcon = ComponentType<LumetraIconProps>;

/** The drawing's root. Whatever the caller says about it wins; colours and opacity are for the shapes alone. */
export function IconBox({
  size,
  color: _color,
  fillColor: _fillColor,
  fillOpacity: _fillOpacity,
  ...rest
}: LumetraIconProps & { children: ReactNode }) {
  const side = ICON_SIZE_MAPPING[size ?? 'default'];
  // What an icon means, the control around it says in words.
  return <Svg aria-hidden width={side} height={side} fill="none" {...rest} />;
}

/** The colour that the caller chose, else the theme's. Only then is the theme asked. */
export function useIconColor(
  chosen: string | null | undefined,
  colorKey: LumetraColorKey,
  takesEmptyColor = false,
): string {
  const { themeValueProvider } = useLumetraTheme();
  return chosen || (takesEmptyColor && chosen === '') ? chosen : themeValueProvider.getColor(colorKey);
}
