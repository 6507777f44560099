import type { ViewStyle } from 'react-native';

import type { LumetraDefaultLightColors } from './LumetraDefaultLightColors';
import type { LumetraDefaultShadows } from './LumetraDefaultShadows';
import type { LumetraFontStyle, LumetraFontStyles } from './LumetraFontStyles';

/**
 * Colours that the app's theme adds to the design system's.
 *
 * @example
 * declare module '@orlenta/lumetra' {
 *   interface LumetraAppColors { softIvory: string }
 * }
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the app fills it
export interface LumetraAppColors {}

export type LumetraColorKey = keyof typeof LumetraDefaultLightColors | keyof LumetraAppColors;
export type LumetraFontVariant = keyof typeof LumetraFontStyles;
export type LumetraShadowKey = keyof typeof LumetraDefaultShadows;
export type LumetraSpacingKey = `stackSpace${4 | 8 | 12 | 16 | 24 | 32}`;
export type LumetraBorderKey = 'buttonBorderStyle' | 'textInputBorderStyle' | 'socialLoginButtonBorderStyle';

/** The lookups of a theme. Every operation throws when the theme lacks the key. */
export interface LumetraThemeValueProvider {
  getColor(colorKey: LumetraColorKey): string;
  /** A new record at every call; the caller may change it. */
  getFontStyle(variant: LumetraFontVariant): LumetraFontStyle;
  getShadow(shadowKey: LumetraShadowKey): ViewStyle;
  getSpacing(spacingKey: LumetraSpacingKey): number;
  getBorderStyle?(borderKey: LumetraBorderKey): ViewStyle;
}

/** Reads a theme table. The key is checked at run time because it can come from data, such as a habit record. */
export function lookUpThemeValue<Value>(
  table: Readonly<Record<string, Value>>,
  key: string,
  kind: 'colorKey' | 'fontKey' | 'shadowKey' | 'spacingKey',
): Value {
  const value = Object.hasOwn(table, key) ? table[key] : undefined;
  if (!value) throw new Error(`Can not find value for the ${kind}: ${key}.`);
  return value;
}
