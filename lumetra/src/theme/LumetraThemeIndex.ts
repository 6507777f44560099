export { Fonts } from './Fonts';
export { ICON_SIZE_MAPPING } from './iconSizes';
export { LumetraColorPalette } from './LumetraColorPalette';
export { LumetraDefaultLightColors } from './LumetraDefaultLightColors';
export { LumetraDefaultShadows } from './LumetraDefaultShadows';
export { LumetraFontStyles } from './LumetraFontStyles';
