import { resolveService } from '../../container/LumetraDependencyContainer';
import { TIMEZONE_KEY } from './IdentityRegionAuthLoginProcessor';
import type { IAuthLogoutProcessor } from './types';

export class TimezoneEntryAuthLogoutProcessor implements IAuthLogoutProcessor {
  private readonly deviceStorage = resolveService('IDeviceStorage');

  async process(): Promise<void> {
    this.deviceStorage.removeItem(TIMEZONE_KEY);
  }
}
