const HEX = /^#?([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i;

const channel = String.raw`\s*(\d+(?:\.\d+)?%?|\.\d+%)\s*`;
const alpha = String.raw`\s*(?:\d*\.\d+|\d+)\s*`;
const RGBA = new RegExp(`^rgba\\(${channel},${channel},${channel},(${alpha})\\)$`);

/** Sets the opacity of a colour. Throws for a colour in an unexpected format. */
export const LumetraColorEditor = {
  /** @example hexToRgba('#FFFFFF', 0.5) // 'rgba(255,255,255,0.5)' */
  hexToRgba(hex: string, opacity: number): string {
    const pairs = HEX.exec(hex);
    if (!pairs) throw new Error(`Can not generate rgba for hex: ${hex}.`);
    const channels = pairs.slice(1).map((pair) => parseInt(pair, 16));
    return `rgba(${[...channels, opacity].join(',')})`;
  },

  /** @example setOpacityForRgba('rgba(255,255,255,1)', 0.5) // 'rgba(255, 255, 255, 0.5)' */
  setOpacityForRgba(rgba: string, opacity: number): string {
    const parts = RGBA.exec(rgba)?.slice(1);
    const channels = parts?.slice(0, 3) ?? [];
    const isColor =
      parts &&
      Number(parts[3]) <= 1 &&
      channels.every((text) => parseFloat(text) <= (text.endsWith('%') ? 100 : 255));
    if (!isColor) throw new Error(`Given color ${rgba} is not RGBA`);
    if (!(opacity >= 0 && opacity <= 1)) {
      throw new Error(`Given opacity value ${opacity} in not between 0 and 1`);
    }
    return `rgba(${[...channels, opacity].join(', ')})`;
  },
};
