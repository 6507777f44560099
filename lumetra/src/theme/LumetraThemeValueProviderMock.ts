import { scaleHeight, scaleWidth } from '../scaling';
import { LumetraDefaultLightColors } from './LumetraDefaultLightColors';
import { LumetraFontStyles, type LumetraFontStyle } from './LumetraFontStyles';
import { lookUpThemeValue, type LumetraThemeValueProvider } from './LumetraThemeValueProvider';

const fontStyle: LumetraFontStyle = {
  fontFamily: 'System',
  fontSize: 12,
  letterSpacing: 1,
  lineHeight: 16,
  color: '#183137',
  fontWeight: undefined,
};

const shadow = (shadowColor: string, down: number, radius: number, elevation: number) => ({
  shadowColor,
  shadowOffset: { width: 0, height: scaleHeight(down) },
  shadowOpacity: 1,
  shadowRadius: scaleWidth(radius),
  elevation,
});

const shadows = {
  buttonSecondaryWhiteDefaultShadow: shadow('rgba(24, 49, 55, 0.08)', 1, 6, 1),
  buttonSecondaryWhiteTapShadow: shadow('rgba(24, 49, 55, 0.08)', 1, 2, 1),
  fullScreenFrameContentContainerShadow: shadow('rgba(24, 49, 55, 0.04)', 1, 16, 0),
  bannerShadow: shadow('rgba(0, 0, 0, 0.04)', 2, 1, 2),
  toggleActiveShadow: shadow('rgba(24, 49, 55, 0.04)', 1, 4, 1),
  xSmall: shadow('rgba(36, 46, 66, 0.06)', 2, 8, 4),
};

const spacing = {
  stackSpace4: scaleHeight(4),
  stackSpace8: scaleHeight(8),
  stackSpace12: scaleHeight(12),
  stackSpace16: scaleHeight(16),
  stackSpace24: scaleHeight(24),
  stackSpace32: scaleHeight(32),
};

/** A stand-alone theme for rendering controls in tests. */
export const LumetraThemeValueProviderMock: LumetraThemeValueProvider = {
  getColor: (key) => lookUpThemeValue(LumetraDefaultLightColors, key, 'colorKey'),
  getFontStyle: (variant) => {
    lookUpThemeValue(LumetraFontStyles, variant, 'fontKey');
    return { ...fontStyle };
  },
  getShadow: (key) => lookUpThemeValue(shadows, key, 'shadowKey'),
  getSpacing: (key) => lookUpThemeValue(spacing, key, 'spacingKey'),
};
