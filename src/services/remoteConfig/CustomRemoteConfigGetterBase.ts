import type { RemoteConfigDocuments } from '#/config/AppConfigIndex';
import { resolveService } from '#/services/serviceLocator';

import type { ICustomRemoteConfigJsonGetter } from './IRemoteConfigJsonGetter';

/** For a key whose document does not come from the server alone. */
export abstract class CustomRemoteConfigGetterBase<
  Key extends keyof RemoteConfigDocuments,
> implements ICustomRemoteConfigJsonGetter {
  protected readonly remoteConfig = resolveService('IRemoteConfigService');
  protected readonly crashlytics = resolveService('ICrashlyticsService');

  constructor(
    readonly key: Key,
    protected readonly defaultConfig: RemoteConfigDocuments[Key],
  ) {}

  abstract get(): unknown;
}
