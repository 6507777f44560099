import { scaleHeight, scaleWidth } from '../../scaling';
import type { LumetraColorKey, LumetraFontVariant, LumetraThemeValueProvider } from '../../theme';

export type LumetraButtonVariant =
  'primary' | 'secondary' | 'secondary-white' | 'flex' | 'success' | 'error' | 'text-only';
export type LumetraButtonSize = 'small' | 'regular' | 'large';

export interface ButtonDesign {
  /** Absent: transparent. */
  backgroundColor?: string;
  tapBackgroundColor?: string;
  titleColor: string;
  titleVariant: LumetraFontVariant;
  paddingVertical?: number;
  loadingIndicatorColor: string;
}

const COLOR_FAMILIES = {
  primary: 'Primary',
  flex: 'Primary',
  secondary: 'Secondary',
  'secondary-white': 'SecondaryWhite',
  success: 'Success',
  error: 'Error',
  'text-only': 'TextOnly',
} as const;

const SIZES: Record<LumetraButtonSize, Pick<ButtonDesign, 'titleVariant' | 'paddingVertical'>> = {
  small: { paddingVertical: scaleHeight(8), titleVariant: 'ctaRegular' },
  regular: { paddingVertical: scaleHeight(10), titleVariant: 'ctaRegular' },
  large: { paddingVertical: scaleHeight(12), titleVariant: 'ctaLarge' },
};

function designSize(size: LumetraButtonSize, subTitle?: string) {
  if (subTitle) return { paddingVertical: scaleHeight(8), titleVariant: 'ctaLarge' } as const;
  return SIZES[size] ?? ({ titleVariant: 'ctaRegular' } as const);
}

/** The button's colours and sizes for a variant and size. */
export function buttonDesigner(
  theme: LumetraThemeValueProvider,
  variant: LumetraButtonVariant,
  size: LumetraButtonSize,
  subTitle?: string,
): ButtonDesign {
  const family = COLOR_FAMILIES[variant];
  const color = (role: string) => theme.getColor(`button${family ?? 'Primary'}${role}` as LumetraColorKey);
  return {
    ...(family && {
      backgroundColor: color('DefaultBackgroundColor'),
      tapBackgroundColor: color('TapBackgroundColor'),
    }),
    titleColor: color('TitleColor'),
    loadingIndicatorColor: color('LoadingIndicatorColor'),
    ...designSize(variant === 'secondary-white' ? 'small' : size, subTitle),
  };
}

/** Space between a button's edge and its content. */
export const buttonPaddingHorizontal = (size: LumetraButtonSize): number =>
  scaleWidth(size === 'large' ? 16 : 12);
