import { LumetraPubSub } from '@orlenta/lumetra';
import { getInitialLink, isFirstTimeInProcess, onLink, WidgetScreens, WidgetTypes } from '@orlenta/platform';

import { AppConfig } from '#/config/AppConfig';
import { Events } from '#/constants/events';
import { AppStartedPubSubData } from '#/messages';

import { DeepLink } from '../deepLink/DeepLink';
import { logEvent } from '../events/logEvent';

const memberOf = (members: Record<string, string>, name: string) =>
  Object.values(members).find((member) => member === name);

/** Android may give a press twice: as an event, and as the link of the window that it opens. */
const SAME_PRESS_MS = 5_000;

/** Token "IWidgetAppOpenedLogger": logs that a press on the widget opened the app. */
export class WidgetAppOpenedLogger {
  private readonly codec = new DeepLink(AppConfig.fallbackUrl);
  private isStarted = false;
  private lastPress?: { link: string; time: number };

  async init(): Promise<void> {
    if (this.isStarted) return;
    this.isStarted = true;
    onLink((link) => this.log(link));
    LumetraPubSub.subscribe(AppStartedPubSubData.token, this.logLaunchLink);
    // A link that waits for the sign-in is still there after a restart of the JavaScript.
    if (isFirstTimeInProcess('WidgetAppOpenedLogger')) await this.logLaunchLink();
  }

  /** Each window of the process may have one. */
  private readonly logLaunchLink = async (): Promise<void> =>
    this.log(await getInitialLink(AppConfig.fallbackUrl));

  private log(link: string | null): void {
    // Checked before parsing, because the codec reports every link that it can't read.
    if (!link?.startsWith(AppConfig.fallbackUrl) || !link.includes('widgetType=')) return;
    const { widgetType, widgetScreen, deepLinkSource } = this.codec.parse(link)?.params ?? {};
    if (typeof widgetType !== 'string' || typeof widgetScreen !== 'string') return;
    // The app adds the source when it opens a link again that had to wait for the sign-in.
    if (deepLinkSource) return;
    if (this.lastPress?.link === link && Date.now() - this.lastPress.time < SAME_PRESS_MS) return;
    this.lastPress = { link, time: Date.now() };
    logEvent(Events.WIDGET_CLICKED, {
      widgetScreen: memberOf(WidgetScreens, widgetScreen),
      widgetType: memberOf(WidgetTypes, widgetType),
    });
  }
}
