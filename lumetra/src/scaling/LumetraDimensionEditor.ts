import { appWindow } from '@orlenta/platform';

import { LumetraConfig } from '../constants/LumetraConfig';

/** The size of the app window, read once. Rotating or resizing the window does not change any length. */
export const SCREEN_WIDTH = appWindow.width;
export const SCREEN_HEIGHT = appWindow.height;

export class DimensionEditor {
  readonly SCALE_FACTOR_HORIZONTAL: number;
  readonly SCALE_FACTOR_VERTICAL: number;

  constructor(width: number, height: number) {
    this.SCALE_FACTOR_HORIZONTAL = width / LumetraConfig.designWidth;
    this.SCALE_FACTOR_VERTICAL = height / LumetraConfig.designHeight;
  }

  /** Scales horizontal lengths and the sides of squares. */
  readonly scaleWidth = (length: number): number => length * this.SCALE_FACTOR_HORIZONTAL;

  /** Scales vertical lengths. */
  readonly scaleHeight = (length: number): number => length * this.SCALE_FACTOR_VERTICAL;
}

export const LumetraDimensionEditor = new DimensionEditor(SCREEN_WIDTH, SCREEN_HEIGHT);
const { scaleWidth, scaleHeight } = LumetraDimensionEditor;
export { scaleHeight, scaleWidth };
