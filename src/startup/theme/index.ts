export { useThemeValueProvider } from './useThemeValueProvider';
