import { openLink } from '@orlenta/platform';
import { container } from 'tsyringe';
import { beforeAll, expect, it, vi } from 'vitest';

import { AppConfig } from '#/config/AppConfig';

import { logEvent } from '../events/logEvent';
import { WidgetAppOpenedLogger } from './WidgetAppOpenedLogger';

vi.mock('../events/logEvent');

const recordError = vi.fn();
const widgetType = 'HABIT_TRACKER_WIDGET';
const today = `${AppConfig.fallbackUrl}today?widgetType=${widgetType}`;

beforeAll(async () => {
  container.registerInstance('ICrashlyticsService', { recordError });
  const logger = new WidgetAppOpenedLogger();
  await Promise.all([logger.init(), logger.init()]);
});

it.each([
  [`${today}&widgetScreen=LIST_SCREEN&code=secret`, [{ widgetType, widgetScreen: 'LIST_SCREEN' }]],
  [`${today}&widgetScreen=constructor`, [{ widgetType, widgetScreen: undefined }]],
  [today, []],
  [`${today}&widgetScreen=LIST_SCREEN&deepLinkSource=deep_link`, []],
  [`other://today?widgetType=${widgetType}&widgetScreen=LIST_SCREEN`, []],
])('%s logs %o', async (link, parameters) => {
  vi.clearAllMocks();
  await openLink(link);
  expect(vi.mocked(logEvent).mock.calls).toEqual(parameters.map((params) => ['widget_clicked', params]));
  expect(recordError).not.toHaveBeenCalled();
});
