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
  /** Dates are ISO 8601. */
  interface StoredEntries {
    AppDate: {
      firstOpenDateIso?: string;
      /** When the signed-in part was first seen by the person who is signed in. */
      internalStackFirstDisplayedDateIso?: string;
    };
    AppSessionCounter: { sessionCount?: number };
    /** The last successful open-app log. */
    StreakDateLog: { lastStreakDateIso?: string };
  }
}

export function registerOpenAppLogService(): void {
  registerSingleton('IAppSessionCounterService', AppSessionCounterService);
  registerSingleton('IAppDateEntryManager', AppDateEntryManager);
  registerSingleton('IOpenAppLogService', OpenAppLogService);
}
