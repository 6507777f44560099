import type { ReactNode } from 'react';

import { LumetraPortalProvider } from '../components/portal';
import { LayoutDirection } from './LayoutDirection';
import { LocalizationProvider } from './LocalizationProvider';
import { ThemeContext, type LumetraTheme } from './ThemeContext';

export interface LumetraProviderProps extends LumetraTheme {
  children?: ReactNode;
}

/** The root of everything that the design system draws. "ILocalizationService" must be registered before. */
export function LumetraProvider({ themeValueProvider, selectedTheme, children }: LumetraProviderProps) {
  return (
    <LayoutDirection>
      <LocalizationProvider>
        <ThemeContext.Provider value={{ themeValueProvider, selectedTheme }}>
          <LumetraPortalProvider>{children}</LumetraPortalProvider>
        </ThemeContext.Provider>
      </LocalizationProvider>
    </LayoutDirection>
  );
}
