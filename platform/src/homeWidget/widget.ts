import type { WidgetSource } from './record';

// Browsers have no home-screen widget. Phones use the files beside this one.

/** Call it in the entry module: Android starts the app without screens to draw a new or resized widget. */
export function registerHomeWidget(_source: WidgetSource): void {}

export const RNWidgetCenter = {
  /** Draws the widget again from its stored record. */
  async reloadAllTimelines(_source: WidgetSource): Promise<void> {},
};
