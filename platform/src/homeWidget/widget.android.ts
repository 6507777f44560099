import { registerWidgetTaskHandler, requestWidgetUpdate } from 'react-native-android-widget';

import { drawAndroidWidget } from './androidLayout';
import { loadWidgetContent } from './content';
import { WIDGET_KEY, type WidgetSource } from './record';

export function registerHomeWidget(source: WidgetSource): void {
  registerWidgetTaskHandler(async ({ widgetInfo, renderWidget }) =>
    renderWidget(drawAndroidWidget(await loadWidgetContent(source), widgetInfo.height)),
  );
}

export const RNWidgetCenter = {
  async reloadAllTimelines(source: WidgetSource): Promise<void> {
    const content = await loadWidgetContent(source);
    await requestWidgetUpdate({
      widgetName: WIDGET_KEY,
      renderWidget: ({ height }) => drawAndroidWidget(content, height),
    });
  },
};
