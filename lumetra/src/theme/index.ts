export type { IconSize } from './iconSizes';
export { LumetraFontEditor } from './LumetraFontEditor';
export type { LumetraFontStyle } from './LumetraFontStyles';
export * from './LumetraThemeIndex';
export { lookUpThemeValue } from './LumetraThemeValueProvider';
export type {
  LumetraAppColors,
  LumetraBorderKey,
  LumetraColorKey,
  LumetraFontVariant,
  LumetraShadowKey,
  LumetraSpacingKey,
  LumetraThemeValueProvider,
} from './LumetraThemeValueProvider';
export { LumetraThemeValueProviderMock } from './LumetraThemeValueProviderMock';
