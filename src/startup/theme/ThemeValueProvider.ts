import {
  Fonts,
  LumetraFontEditor,
  lookUpThemeValue,
  type LumetraColorKey,
  type LumetraFontStyle,
  type LumetraFontVariant,
  type LumetraShadowKey,
  type LumetraSpacingKey,
  type LumetraThemeValueProvider,
} from '@orlenta/lumetra';

import { resolveService } from '#/services/serviceLocator';

import { AppThemes, lightTheme } from './AppThemes';

const DEFAULT_THEME = lightTheme;
const BOLD_FACES: readonly string[] = [Fonts.Inter.Bold, Fonts.Inter.SemiBold];

/** Supplies the app's theme to the design system, and adapts text styles to the current language. */
export class ThemeValueProvider implements LumetraThemeValueProvider {
  private readonly localizationService = resolveService('ILocalizationService');
  private readonly theme: typeof lightTheme;

  constructor(selectedThemeID: string) {
    this.theme = AppThemes.find(({ id }) => id === selectedThemeID) ?? DEFAULT_THEME;
  }

  // Fields, not methods: callers destructure them, as in `const { getColor } = themeValueProvider`.
  readonly getColor = (colorKey: LumetraColorKey): string =>
    lookUpThemeValue(this.theme.colors, colorKey, 'colorKey');

  readonly getShadow = (shadowKey: LumetraShadowKey) =>
    lookUpThemeValue(this.theme.shadows, shadowKey, 'shadowKey');

  readonly getSpacing = (spacingKey: LumetraSpacingKey): number =>
    lookUpThemeValue(this.theme.spacing, spacingKey, 'spacingKey');

  readonly getFontStyle = (variant: LumetraFontVariant): LumetraFontStyle => {
    if (!Object.hasOwn(this.theme.fontStyles, variant)) {
      throw new Error(`Cannot find the font style which belongs to key of ${variant}`);
    }
    const style = { ...this.theme.fontStyles[variant] };
    const language = this.localizationService.getLanguage();
    if (language === 'ja') style.fontSize *= LumetraFontEditor.getJapaneseScaleFactor();
    if (language === 'ar') {
      style.fontFamily = BOLD_FACES.includes(style.fontFamily) ? Fonts.Almarai.Bold : Fonts.Almarai.Regular;
      // Arabic letters are joined; drawn closer together they would run into each other.
      style.letterSpacing = Math.max(style.letterSpacing, 0);
    }
    style.fontSize = Math.max(style.fontSize, LumetraFontEditor.getMinFontSize());
    return style;
  };
}
