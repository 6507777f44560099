export { PopUpQueue, type IPopUpQueue, type PopUpQueueItem } from './PopUpQueue';
