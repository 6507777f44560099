import { resolveService } from '../serviceLocator';

const STORAGE_KEY = 'AppSessionCounter';

/** Token "IAppSessionCounterService": counts the starts of the app on this device. */
export class AppSessionCounterService {
  private readonly storage = resolveService('IDeviceStorage');

  async init(): Promise<void> {
    const entry = this.storage.getItem<{ sessionCount?: number }>(STORAGE_KEY);
    this.storage.setItem(STORAGE_KEY, { sessionCount: (entry?.sessionCount ?? 0) + 1 });
  }
}
