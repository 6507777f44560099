export { Fonts } from './Fonts';
export { ICON_SIZE_MAPPING } from './iconSizes';
export type { IconSize } from './iconSizes';
export { LumetraColorPalette } from './LumetraColorPalette';
export { LumetraDefaultLightColors } from './LumetraDefaultLightColors';
export { LumetraDefaultShadows } from './LumetraDefaultShadows';
export { LumetraFontEditor } from './LumetraFontEditor';
export { LumetraFontStyles } from './LumetraFontStyles';
export type { LumetraFontStyle } from './LumetraFontStyles';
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
