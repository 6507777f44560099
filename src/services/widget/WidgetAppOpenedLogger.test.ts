import { LumetraPubSub } from '@orlenta/lumetra';
import { openLink } from '@orlenta/platform';
import { container } from 'tsyringe';
import { beforeAll, expect, it, vi } from 'vitest';

import { AppConfig } from '#/config/AppConfig';
import { AppStartedPubSubData } from '#/messages';

import { logEvent } from '../events/logEvent';
import { WidgetAppOpenedLogger } from './WidgetAppOpenedLogger';

let launchLink: string | null = null;
vi.mock('../events/logEvent');
vi.mock('@orlenta/platform', async (original) => ({
  ...(await original<object>()),
  getInitialLink: async () => launchLink,
}));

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

it.each(['link', 'link and event'])(
  'a press that opens another window of the process is logged once: %s',
  async (delivery) => {
    vi.clearAllMocks();
    launchLink = `${today}&widgetScreen=EMPTY_SCREEN&window=${delivery.length}`;
    if (delivery === 'link and event') await openLink(launchLink);
    LumetraPubSub.publishSync(new AppStartedPubSubData({ nativeStartTimestamp: 0, jsStartTimestamp: 0 }));
    await vi.waitFor(() => expect(logEvent).toHaveBeenCalled());
    await Promise.resolve();
    expect(logEvent).toHaveBeenCalledTimes(1);
  },
);
