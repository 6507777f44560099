import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@orlenta/lumetra';

/** Measured from the top left corner of the app, also in right-to-left layouts. */
export interface Bounds {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface HighlightOptions {
  /** A rounded rectangle by default. */
  mode?: 'circle' | 'rectangle';
  /** Grows the cut-out on every side. */
  padding?: number;
  borderRadius?: number;
  offset?: { x: number; y: number };
}

function circle({ x, y, width, height }: Bounds, { padding = 0 }: HighlightOptions): string {
  const radius = Math.max(width, height) / 2 + padding;
  const half = (distance: number) => `a ${radius},${radius} 0 1,0 ${distance},0`;
  return `M ${x + width / 2} ${y + height / 2} m ${-radius} 0 ${half(2 * radius)} ${half(-2 * radius)}`;
}

function rectangle(bounds: Bounds, { padding = 0, borderRadius: radius = 0 }: HighlightOptions): string {
  const [left, top] = [bounds.x - padding, bounds.y - padding];
  const [right, bottom] = [left + bounds.width + 2 * padding, top + bounds.height + 2 * padding];
  const arc = (x: number, y: number) => `A ${radius},${radius} 0 0 0 ${x},${y}`;
  return [
    `M ${left} ${top + radius}`,
    `L ${left} ${bottom - radius} ${arc(left + radius, bottom)}`,
    `L ${right - radius} ${bottom} ${arc(right, bottom - radius)}`,
    `L ${right} ${top + radius} ${arc(right - radius, top)}`,
    `L ${left + radius} ${top} ${arc(left, top + radius)}`,
  ].join(' ');
}

/** Builds the SVG path of the tour's overlay with a cut-out, to be filled by the even-odd rule. */
export class HighlightedElementClipPathConstructor {
  private static overlayHeight = SCREEN_HEIGHT;

  constructHighlightClipPath({ bounds, options = {} }: { bounds: Bounds; options?: HighlightOptions }) {
    const { mode, offset = { x: 0, y: 0 } } = options;
    const moved = { ...bounds, x: bounds.x + offset.x, y: bounds.y + offset.y };
    const height = this.getOverlayHeight();
    const overlay = `M 0 0 L 0 ${height} L ${SCREEN_WIDTH} ${height} L ${SCREEN_WIDTH} 0 z`;
    return `${overlay} ${(mode === 'circle' ? circle : rectangle)(moved, options)}`;
  }

  getOverlayHeight(): number {
    return HighlightedElementClipPathConstructor.overlayHeight;
  }

  setOverlayHeight(height: number): void {
    HighlightedElementClipPathConstructor.overlayHeight = height;
  }
}
