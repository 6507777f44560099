import { resolveService } from '../serviceLocator';

/** Token "IAppSessionCounterService": counts the starts of the app on this device. */
export class AppSessionCounterService {
  private readonly storage = resolveService('IDeviceStorage');

  async init(): Promise<void> {
    const entry = this.storage.getItem('AppSessionCounter');
    this.storage.setItem('AppSessionCounter', { sessionCount: (entry?.sessionCount ?? 0) + 1 });
  }
}
