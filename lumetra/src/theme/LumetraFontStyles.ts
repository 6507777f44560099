import type { TextStyle } from 'react-native';

import { Fonts } from './Fonts';
import { LumetraDefaultLightColors } from './LumetraDefaultLightColors';
import { LumetraFontEditor } from './LumetraFontEditor';

export interface LumetraFontStyle {
  fontFamily: string;
  fontSize: number;
  letterSpacing: number;
  lineHeight: number;
  color: string;
  fontWeight: TextStyle['fontWeight'];
  fontStyle?: 'italic';
}

const looks = {
  Regular: { fontWeight: '400' },
  Medium: { fontWeight: '500' },
  MediumItalic: { fontWeight: '500' },
  SemiBold: { fontWeight: '600' },
  Bold: { fontWeight: '700' },
  ExtraBoldItalic: { fontWeight: '800', fontStyle: 'italic' },
} as const;

function style(
  face: keyof typeof looks,
  fontSize: number,
  lineHeight: number,
  letterSpacing = 0,
  color: keyof typeof LumetraDefaultLightColors = 'textColor',
): LumetraFontStyle {
  return {
    fontFamily: Fonts.Inter[face],
    fontSize: LumetraFontEditor.normalize(fontSize),
    letterSpacing: LumetraFontEditor.normalize(letterSpacing),
    lineHeight: LumetraFontEditor.normalize(lineHeight),
    color: LumetraDefaultLightColors[color],
    ...looks[face],
  };
}

/** Font, size, line height and letter spacing of every text style, for a screen 375 units wide. */
export const LumetraFontStyles = {
  hero: style('Bold', 40, 48, -1.4),
  heroItalic: style('ExtraBoldItalic', 40, 48, -1.4),
  hero2: style('Bold', 32, 40, -0.4),
  hero2Italic: style('ExtraBoldItalic', 32, 40, -0.4),
  headline1: style('Bold', 24, 32, -0.4),
  headline2: style('SemiBold', 20, 26, -0.2),
  headline2Regular: style('Regular', 20, 26, -0.2),
  headline3: style('SemiBold', 16, 20),
  body1Regular: style('Regular', 16, 24),
  body1Medium: style('Medium', 16, 24),
  body1SemiBold: style('SemiBold', 16, 24),
  body1Bold: style('Bold', 16, 24),
  body2Regular: style('Regular', 14, 20),
  body3Regular: style('Regular', 12, 16),
  body3Medium: style('Medium', 12, 16),
  body3SemiBold: style('SemiBold', 12, 16),
  body3Bold: style('Bold', 12, 16),
  body2Medium: style('Medium', 14, 20),
  body2MediumItalic: style('MediumItalic', 14, 20),
  body2SemiBold: style('SemiBold', 14, 20),
  body2Bold: style('Bold', 14, 20),
  footnote1Regular: style('Regular', 12, 20, 0.4),
  footnote1SemiBold: style('SemiBold', 12, 20, 0.4),
  footnote2Regular: style('Regular', 10, 14, 0.2),
  footnote2SemiBold: style('SemiBold', 10, 14, 0.2),
  overlineRegular: style('Regular', 11, 16, 0.4),
  overlineSemiBold: style('SemiBold', 11, 16, 0.4),
  overlineBold: style('Bold', 11, 16, 0.4),
  ctaLarge: style('SemiBold', 16, 24),
  ctaRegular: style('SemiBold', 14, 16),
  ctaSmall: style('SemiBold', 12, 16),
  ctaTextOnly: style('Bold', 12, 16, 0.6),
  captionMiniBold: style('Bold', 8, 12, 0.4, 'textColorCaptionMini'),
  captionMiniRegular: style('Regular', 8, 12, 0.4, 'textColorCaptionMini'),
  captionMiniSemiBold: style('SemiBold', 8, 8, 0, 'textColorCaptionMini'),
  illustrationTitle: style('SemiBold', 10, 14, 0, 'globalUiCoolGray800'),
  illustrationBody: style('Regular', 8, 12, 0, 'globalUiCoolGray800'),
  illustrationSubtitle: style('SemiBold', 6, 14, 0, 'globalUiCoolGray800'),
  superiorBig: style('Bold', 96, 116, -1.4, 'globalUiCoolGray800'),
  superiorMedium: style('Bold', 64, 72, -1.4, 'globalUiCoolGray800'),
  superiorSmall: style('Bold', 48, 56, -1.4, 'globalUiCoolGray800'),
  superiorSmallItalic: style('ExtraBoldItalic', 48, 56, -1.4, 'globalUiCoolGray800'),
};
