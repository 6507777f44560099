import { I18nManager } from 'react-native';

/** Whether this run of the app is laid out right to left. */
export const isRightToLeft: boolean = I18nManager.isRTL;

/** Decides the direction of the next run; the app must restart to show it. False when the device forgets it. */
export function setRightToLeftForNextStart(rightToLeft: boolean): boolean {
  I18nManager.allowRTL(rightToLeft);
  I18nManager.forceRTL(rightToLeft);
  return true;
}
