import { appWindow } from '@orlenta/platform';

import { LumetraConfig } from '../constants/LumetraConfig';

/** Width and height of the window that the app sees, read once: turning or resizing it changes no length. */
export const { width: SCREEN_WIDTH, height: SCREEN_HEIGHT } = appWindow;

export class DimensionEditor {
  readonly SCALE_FACTOR_HORIZONTAL: number;
  readonly SCALE_FACTOR_VERTICAL: number;

  constructor(width: number, height: number) {
    this.SCALE_FACTOR_HORIZONTAL = width / LumetraConfig.designWidth;
    this.SCALE_FACTOR_VERTICAL = height / LumetraConfig.designHeight;
  }

  /** Lengths across the screen, and everything square. */
  readonly scaleWidth = (length: number): number => length * this.SCALE_FACTOR_HORIZONTAL;

  /** Lengths down the screen. */
  readonly scaleHeight = (length: number): number => length * this.SCALE_FACTOR_VERTICAL;
}

export const LumetraDimensionEditor = new DimensionEditor(SCREEN_WIDTH, SCREEN_HEIGHT);
export const { scaleWidth, scaleHeight } = LumetraDimensionEditor;
