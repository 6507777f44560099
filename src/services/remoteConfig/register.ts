import { container } from 'tsyringe';

import { FirebaseRemoteConfig } from './FirebaseRemoteConfig';
import { RemoteConfigJsonGetter } from './RemoteConfigJsonGetter';
import { WalkthroughTutorialConfigGetter } from './WalkthroughTutorialConfigGetter';

export function registerRemoteConfigServices(): void {
  container.registerSingleton('IRemoteConfigService', FirebaseRemoteConfig);
  container.register('IRemoteConfigJsonGetter', RemoteConfigJsonGetter);
  container.register('ICustomRemoteConfigJsonGetter', WalkthroughTutorialConfigGetter);
}
