export { useLocalization, type ILocalizationContext } from './LocalizationProvider';
export { LumetraProvider, type LumetraProviderProps } from './LumetraProvider';
export { useLumetraTheme, type LumetraTheme } from './ThemeContext';
