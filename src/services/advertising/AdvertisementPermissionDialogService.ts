import { Att } from '@orlenta/platform';
import { Platform } from 'react-native';

import { Events } from '#/constants/events';

import { logEvent } from '../events/logEvent';
import { resolveService } from '../serviceLocator';

const ACTIONS: Record<Att, string> = {
  [Att.NotDetermined]: 'notDetermined',
  [Att.Restricted]: 'restricted',
  [Att.Denied]: 'denied',
  [Att.Authorized]: 'authorized',
};

/** Token "IAdvertisementPermissionDialogService": asks for the tracking permission on iOS, once per installation. */
export class AdvertisementPermissionDialogService {
  private readonly storage = resolveService('IDeviceStorage');

  async showDialog(): Promise<void> {
    // A browser on an iPhone has no such question.
    if (Platform.OS !== 'ios' || this.hasSent()) return;
    const { att } = await resolveService('IAdvertisementInfoService').getAdvertisementInfo();
    // A second start-up run may have waited for the same answer.
    if (this.hasSent()) return;
    logEvent(Events.ATT_RESULT, { action: ACTIONS[att ?? Att.NotDetermined] });
    this.storage.setItem('AdvertisementPermissionEventEntry', { hasSent: true });
  }

  private hasSent(): boolean {
    return this.storage.getItem('AdvertisementPermissionEventEntry')?.hasSent === true;
  }
}
