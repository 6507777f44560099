import { LumetraDefaultShadows, LumetraFontStyles, scaleHeight } from '@orlenta/lumetra';

import { AppLightColors } from './AppLightColors';

const AppShadows = { ...LumetraDefaultShadows };

const AppSpacing = {
  stackSpace4: scaleHeight(4),
  stackSpace8: scaleHeight(8),
  stackSpace12: scaleHeight(12),
  stackSpace16: scaleHeight(16),
  stackSpace24: scaleHeight(24),
  stackSpace32: scaleHeight(32),
};

export const lightTheme = {
  id: 'LIGHT',
  colors: AppLightColors,
  shadows: AppShadows,
  spacing: AppSpacing,
  fontStyles: LumetraFontStyles,
};

export const AppThemes = [lightTheme];
