import { PopUpQueue } from '@orlenta/lumetra';

import { registerSingleton } from '../registration';

export function registerPopUpQueueServices(): void {
  registerSingleton('IPopUpQueue', PopUpQueue);
}
