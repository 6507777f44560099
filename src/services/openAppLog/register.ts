import { registerSingleton } from '../registration';
import { AppDateEntryManager } from './AppDateEntryManager';
import { AppSessionCounterService } from './AppSessionCounterService';
import { OpenAppLogService } from './OpenAppLogService';

declare module '@orlenta/lumetra' {
  interface Services {
    IAppDateEntryManager: AppDateEntryManager;
    IAppSessionCounterService: AppSessionCounterService;
    IOpenAppLogService: OpenAppLogService;
  }
}

export function registerOpenAppLogService(): void {
  registerSingleton('IAppSessionCounterService', AppSessionCounterService);
  registerSingleton('IAppDateEntryManager', AppDateEntryManager);
  registerSingleton('IOpenAppLogService', OpenAppLogService);
}
