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
}

export function registerRemoteConfigServices(): void {
  registerSingleton('IRemoteConfigService', FirebaseRemoteConfig);
  registerTransient('IRemoteConfigJsonGetter', RemoteConfigJsonGetter);
  registerTransient('ICustomRemoteConfigJsonGetter', WalkthroughTutorialConfigGetter);
}
