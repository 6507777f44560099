import { container } from 'tsyringe';

import { AppDateEntryManager } from './AppDateEntryManager';
import { AppSessionCounterService } from './AppSessionCounterService';
import { OpenAppLogService } from './OpenAppLogService';

export function registerOpenAppLogService(): void {
  container.registerSingleton('IAppSessionCounterService', AppSessionCounterService);
  container.registerSingleton('IAppDateEntryManager', AppDateEntryManager);
  container.registerSingleton('IOpenAppLogService', OpenAppLogService);
}
