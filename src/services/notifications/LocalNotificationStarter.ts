import { afterFirstScreen } from '#/utilities/afterFirstScreen';

/** Keeps the scheduling code out of the first download. */
export class LocalNotificationStarter {
  async init(): Promise<void> {
    await afterFirstScreen();
    const { registerAndInitLocalNotificationServices } = await import('./families/register');
    await registerAndInitLocalNotificationServices();
  }
}
