import { loadWidgetContent } from './content';
import type { WidgetSource } from './record';

export function registerHomeWidget(_source: WidgetSource): void {}

export const RNWidgetCenter = {
  /** The widget runs in a process of its own. The library hands the content over through the app group. */
  async reloadAllTimelines(source: WidgetSource): Promise<void> {
    const { iosWidget } = await import('./iosLayout');
    iosWidget.updateSnapshot(await loadWidgetContent(source));
  },
};
