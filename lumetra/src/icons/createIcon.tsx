import { G, Path } from 'react-native-svg';

import { IconBox, useIconColor, type LumetraIcon } from './IconBox';

export interface GlyphProps {
  paths: readonly string[];
  /** One colour for all shapes, or one for each. */
  color: string | readonly string[];
  /** Indexes of the shapes that the non-zero rule fills; even-odd fills the others. */
  nonZero?: readonly number[];
}

export function Glyph({ paths, color, nonZero }: GlyphProps) {
  return paths.map((path, index) => {
    const rule = nonZero?.includes(index) ? undefined : 'evenodd';
    const fill = typeof color === 'string' ? color : color[index];
    return <Path key={index} d={path} fill={fill} fillRule={rule} clipRule={rule} />;
  });
}

interface Artwork extends Pick<GlyphProps, 'nonZero'> {
  /** Without one (null) the artwork keeps its size in the top left corner of any box. */
  viewBox?: string | null;
  /** Takes an empty colour as it is instead of the theme's. */
  takesEmptyColor?: boolean;
}

/** An icon of filled shapes in one colour. */
export function createIcon(
  paths: readonly string[],
  { viewBox = '0 0 20 20', takesEmptyColor, nonZero }: Artwork = {},
): LumetraIcon {
  return function Icon(props) {
    const color = useIconColor(props.color, 'iconDefaultColor', takesEmptyColor);
    return (
      <IconBox viewBox={viewBox ?? undefined} {...props}>
        <Glyph paths={paths} color={color} nonZero={nonZero} />
      </IconBox>
    );
  };
}

/** An icon of lines. They set no fill, so that a `fill` given to the icon fills them. */
export function createLineIcon(
  paths: readonly string[],
  strokeWidth: number,
  viewBox = '0 0 20 20',
): LumetraIcon {
  return function LineIcon(props) {
    const color = useIconColor(props.color, 'iconDefaultColor');
    return (
      <IconBox viewBox={viewBox} {...props}>
        <G stroke={color} strokeWidth={strokeWidth} strokeLinecap="round" strokeLinejoin="round">
          {paths.map((path) => (
            <Path key={path} d={path} />
          ))}
        </G>
      </IconBox>
    );
  };
}

/** A brand's mark in its own colours, which neither the caller nor the theme changes. */
export function createBrandIcon(
  paths: readonly string[],
  colors: readonly string[],
  { nonZero }: Pick<GlyphProps, 'nonZero'> = {},
): LumetraIcon {
  return function BrandIcon(props) {
    return (
      <IconBox viewBox="0 0 20 20" {...props}>
        <Glyph paths={paths} color={colors} nonZero={nonZero} />
      </IconBox>
    );
  };
}
