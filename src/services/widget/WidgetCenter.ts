import { RNWidgetCenter } from '@orlenta/platform';

import { WIDGET_SOURCE } from './widgetSource';

export const WidgetCenter = {
  /** Makes the home-screen widgets draw their stored record again. Rejects when the system refuses. */
  reloadAllTimelines: (): Promise<void> => RNWidgetCenter.reloadAllTimelines(WIDGET_SOURCE),
};
