export { ThemeValueProvider } from './ThemeValueProvider';
