import { LumetraDimensionEditor } from '../scaling';

class FontEditor {
  readonly JAPANESE_FONT_SIZE_SCALE_FACTOR = 0.85;
  readonly MIN_FONT_SIZE = 8;

  /** A size of the design, on this screen. */
  readonly normalize = (size: number): number => LumetraDimensionEditor.scaleWidth(size);

  /** Japanese letters fill their square: at the same size they look larger than Latin ones. */
  readonly getJapaneseScaleFactor = (): number => this.JAPANESE_FONT_SIZE_SCALE_FACTOR;

  readonly getMinFontSize = (): number => this.MIN_FONT_SIZE;
}

export const LumetraFontEditor = new FontEditor();
