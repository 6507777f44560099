import { redrawHomeWidget } from '@orlenta/platform';

import { WIDGET_SOURCE } from './widgetSource';

export const WidgetCenter = {
  /** Makes the home-screen widgets draw their stored record again. Rejects when the system refuses. */
  reloadAllTimelines: (): Promise<void> => redrawHomeWidget(WIDGET_SOURCE),
};
