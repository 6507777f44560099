import { type LumetraFontStyle, type LumetraFontVariant, useLumetraTheme } from '@orlenta/lumetra';
import { withFallbackFonts } from '@orlenta/platform';

/** A text style with its fallback fonts, for inputs and spans that `LumetraText` does not draw. */
export function useFontStyle(variant: LumetraFontVariant): LumetraFontStyle {
  const font = useLumetraTheme().themeValueProvider.getFontStyle(variant);
  return { ...font, fontFamily: withFallbackFonts(font.fontFamily) };
}
