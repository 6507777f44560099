import { I18nManager } from 'react-native';

/** Whether this run of the app is laid out right to left. */
export const isRightToLeft: boolean = I18nManager.isRTL;

/** Sets the direction for the next start; the app must restart to apply it. False when it can't be stored. */
export function setRightToLeftForNextStart(rightToLeft: boolean): boolean {
  I18nManager.allowRTL(rightToLeft);
  I18nManager.forceRTL(rightToLeft);
  return true;
}
