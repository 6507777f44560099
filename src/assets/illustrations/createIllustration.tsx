import { scaleWidth } from '@orlenta/lumetra';
import { type ReactNode, useId } from 'react';
import { Svg, type SvgProps } from 'react-native-svg';

/**
 * Creates an inline SVG component, which needs no download and scales to any size.
 *
 * @param width of the drawing's grid, in units of the design; the picture's own size unless the caller gives one
 * @param drawing its shapes; a function if they need a prefix for the ids of clips and gradients
 * @param tint colour of the shapes that are filled with "currentColor", unless the caller gives one
 */
export function createIllustration(
  width: number,
  height: number,
  drawing: ReactNode | ((id: string) => ReactNode),
  tint?: string,
) {
  return function Illustration({ color, ...rest }: SvgProps) {
    // In a browser ids are global, and a reference into a copy on a hidden screen paints nothing.
    const id = useId();
    return (
      <Svg
        width={scaleWidth(width)}
        height={scaleWidth(height)}
        viewBox={`0 0 ${width} ${height}`}
        fill="none"
        color={color || tint}
        {...rest}
      >
        {typeof drawing === 'function' ? drawing(id) : drawing}
      </Svg>
    );
  };
}
