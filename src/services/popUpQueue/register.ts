import { PopUpQueue } from '@orlenta/lumetra';
import { container } from 'tsyringe';

export function registerPopUpQueueServices(): void {
  container.registerSingleton('IPopUpQueue', PopUpQueue);
}
