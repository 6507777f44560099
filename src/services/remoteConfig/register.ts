import { registerSingleton, registerTransient } from '../registration';
import { FirebaseRemoteConfig } from './FirebaseRemoteConfig';
import { RemoteConfigJsonGetter } from './RemoteConfigJsonGetter';
import { WalkthroughTutorialConfigGetter } from './WalkthroughTutorialConfigGetter';
import type { ICustomRemoteConfigJsonGetter, IRemoteConfigJsonGetter } from './IRemoteConfigJsonGetter';
import type { IRemoteConfigService } from './IRemoteConfigService';

declare module '@orlenta/lumetra' {
  interface Services {
    ICustomRemoteConfigJsonGetter: ICustomRemoteConfigJsonGetter;
    IRemoteConfigJsonGetter: IRemoteConfigJsonGetter;
    IRemoteConfigService: IRemoteConfigService;
  }
  /** Both are written by the developer menu. */
  interface StoredEntries {
    Firebase: { minFetchInterval?: number };
    /** Replaces the server's switch for the first-run tour. */
    WalkthroughConfig: { enabled: boolean };
  }
}

export function registerRemoteConfigServices(): void {
  registerSingleton('IRemoteConfigService', FirebaseRemoteConfig);
  registerTransient('IRemoteConfigJsonGetter', RemoteConfigJsonGetter);
  registerTransient('ICustomRemoteConfigJsonGetter', WalkthroughTutorialConfigGetter);
}
