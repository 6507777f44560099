import { getInitialLink, onLink, WidgetScreens, WidgetTypes } from '@orlenta/platform';

import { AppConfig } from '#/config/AppConfig';
import { Events } from '#/constants/events';

import { DeepLink } from '../deepLink/DeepLink';
import { logEvent } from '../events/logEvent';

const memberOf = (members: Record<string, string>, name: string) =>
  Object.values(members).find((member) => member === name);

/** Token "IWidgetAppOpenedLogger": logs that a press on the widget opened the app. */
export class WidgetAppOpenedLogger {
  private readonly codec = new DeepLink(AppConfig.fallbackUrl);
  private isStarted = false;

  async init(): Promise<void> {
    if (this.isStarted) return;
    this.isStarted = true;
    onLink((link) => this.log(link));
    this.log(await getInitialLink(AppConfig.fallbackUrl));
  }

  private log(link: string | null): void {
    // Checked before parsing, because the codec reports every link that it can't read.
    if (!link?.startsWith(AppConfig.fallbackUrl) || !link.includes('widgetType=')) return;
    const { widgetType, widgetScreen, deepLinkSource } = this.codec.parse(link)?.params ?? {};
    if (typeof widgetType !== 'string' || typeof widgetScreen !== 'string') return;
    // The app adds the source when it opens a link again that had to wait for the sign-in.
    if (deepLinkSource) return;
    logEvent(Events.WIDGET_CLICKED, {
      widgetScreen: memberOf(WidgetScreens, widgetScreen),
      widgetType: memberOf(WidgetTypes, widgetType),
    });
  }
}
