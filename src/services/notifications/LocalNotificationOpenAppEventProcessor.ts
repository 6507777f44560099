import type { LumetraNotification } from '@orlenta/lumetra';

import { Events } from '#/constants/events';
import { afterFirstScreen } from '#/utilities/afterFirstScreen';

import { logEvent } from '../events/logEvent';
import { resolveService } from '../serviceLocator';

/** iOS reports the press that launched the app twice: as the initial notification and as an event. */
const SAME_PRESS_MS = 60_000;

/** Logs that a local notification opened the app. */
export class LocalNotificationOpenAppEventProcessor {
  private readonly notifications = resolveService('ILocalNotificationService');
  private isStarted = false;
  private lastPress?: { id: string; time: number };

  async init(): Promise<void> {
    if (this.isStarted) return;
    this.isStarted = true;
    this.notifications.addNotificationListener(this.onNotification);
    await afterFirstScreen();
    const initial = await this.notifications.getInitialNotification();
    if (initial) this.onNotification(initial);
  }

  readonly onNotification = ({ id, data }: LumetraNotification): void => {
    if (this.lastPress?.id === id && Date.now() - this.lastPress.time < SAME_PRESS_MS) return;
    this.lastPress = { id, time: Date.now() };
    logEvent(Events.PUSH_OPEN_APP, { source: 'local', localNotificationTag: data?.individualTag });
  };
}
