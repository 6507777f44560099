import { LumetraDimensionEditor } from '../scaling';

class FontEditor {
  readonly JAPANESE_FONT_SIZE_SCALE_FACTOR = 0.85;
  readonly MIN_FONT_SIZE = 8;

  /** Scales a design size to this screen. */
  readonly normalize = (size: number): number => LumetraDimensionEditor.scaleWidth(size);

  /** Japanese glyphs fill their em square, so at the same size they look larger than Latin ones. */
  readonly getJapaneseScaleFactor = (): number => this.JAPANESE_FONT_SIZE_SCALE_FACTOR;

  readonly getMinFontSize = (): number => this.MIN_FONT_SIZE;
}

export const LumetraFontEditor = new FontEditor();
