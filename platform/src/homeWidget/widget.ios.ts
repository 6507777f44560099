import { loadWidgetContent } from './content';
import type { WidgetSource } from './record';

export function registerHomeWidget(_source: WidgetSource): void {}

/** The widget runs in a process of its own. The library hands the content over through the app group. */
export async function redrawHomeWidget(source: WidgetSource): Promise<void> {
  const { iosWidget } = await import('./iosLayout');
  iosWidget.updateSnapshot(await loadWidgetContent(source));
}
