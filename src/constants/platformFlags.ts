/*
 * Fixes platform and screen facts at import; off Android both version flags are false, so neither
 * is the other's opposite.
 */
import { SCREEN_HEIGHT } from '@orlenta/lumetra';
import { androidApiLevel, isRightToLeft, systemName } from '@orlenta/platform';

export const IS_ANDROID = systemName === 'android';
export const IS_IOS = systemName === 'ios';
export const IS_SMALL_SCREEN = SCREEN_HEIGHT < 700;
export const IS_LOWER_THAN_ANDROID_13 = IS_ANDROID && androidApiLevel < 33;
export const IS_ANDROID13_OR_HIGHER = IS_ANDROID && androidApiLevel >= 33;
export const IS_RTL = isRightToLeft;
