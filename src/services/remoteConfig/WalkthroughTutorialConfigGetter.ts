import { WalkthroughConfigDefaults } from '#/config/AppConfigIndex';
import { resolveService } from '#/services/serviceLocator';

import { CustomRemoteConfigGetterBase } from './CustomRemoteConfigGetterBase';

/** Lets the developer menu switch the walkthrough on or off, whatever the server says. */
export class WalkthroughTutorialConfigGetter extends CustomRemoteConfigGetterBase<'walkthrough_config'> {
  private readonly deviceStorage = resolveService('IDeviceStorage');

  constructor() {
    super('walkthrough_config', WalkthroughConfigDefaults);
  }

  get(): unknown {
    const override = this.deviceStorage.getItem('WalkthroughConfig');
    if (!override) return this.getRemoteConfigValue();
    const { enabled } = override;
    return { walkthroughConfigId: `default-${enabled === true ? 'enabled' : 'disabled'}`, enabled };
  }

  getRemoteConfigValue(): unknown {
    return JSON.parse(String(this.remoteConfig.getRemoteConfigEntry(this.key).value));
  }
}
