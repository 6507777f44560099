export { PopUpQueue, type IPopUpQueue, type PopUpItem } from './PopUpQueue';
