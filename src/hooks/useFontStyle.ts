import { type LumetraFontStyle, type LumetraFontVariant, useLumetraTheme } from '@orlenta/lumetra';
import { fontFace } from '@orlenta/platform';

/** A text style with its fallback fonts, for inputs and spans that `LumetraText` does not draw. */
export const useFontStyle = (variant: LumetraFontVariant): LumetraFontStyle =>
  fontFace(useLumetraTheme().themeValueProvider.getFontStyle(variant));
