export { useLocalization, type ILocalizationContext } from './LocalizationProvider';
export { useLumetraTheme, type LumetraTheme } from './ThemeContext';
