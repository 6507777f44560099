import { resolveService } from '../../container/LumetraDependencyContainer';
import type { IAuthLogoutProcessor } from './types';

/** For apps that start the identity client without `accountKeys`. */
export class TimezoneEntryAuthLogoutProcessor implements IAuthLogoutProcessor {
  private readonly deviceStorage = resolveService('IDeviceStorage');

  async process(): Promise<void> {
    this.deviceStorage.removeItem('Timezone');
  }
}
