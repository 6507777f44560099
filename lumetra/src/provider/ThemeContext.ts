import { createContext, useContext } from 'react';

import type { LumetraThemeValueProvider } from '../theme';

export interface LumetraTheme {
  themeValueProvider: LumetraThemeValueProvider;
  selectedTheme: string;
}

// Typed as non-null so that callers need no check; themed components always render inside a LumetraProvider.
const NO_THEME = { themeValueProvider: null, selectedTheme: null } as unknown as LumetraTheme;

export const ThemeContext = createContext<LumetraTheme>(NO_THEME);

/**
 * The theme of the app.
 *
 * @example
 * const { themeValueProvider } = useLumetraTheme();
 * const color = themeValueProvider.getColor('textColor');
 */
export const useLumetraTheme = (): LumetraTheme => useContext(ThemeContext);
