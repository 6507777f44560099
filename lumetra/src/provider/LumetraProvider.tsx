import { DoublePressGuard } from '@orlenta/platform';
import type { ReactNode } from 'react';

import { AlertHost } from '../alert/systemAlert';
import { useRowDragging } from '../components/drag/useRowDragging';
import { LumetraPortalProvider } from '../components/portal';
import { ToasterProvider } from '../toaster/ToasterProvider';
import { LayoutDirection } from './LayoutDirection';
import { LocalizationProvider } from './LocalizationProvider';
import { ThemeContext, type LumetraTheme } from './ThemeContext';

export interface LumetraProviderProps extends LumetraTheme {
  children?: ReactNode;
}

/** The root provider of the design system. "ILocalizationService" must be registered first. */
export function LumetraProvider({ themeValueProvider, selectedTheme, children }: LumetraProviderProps) {
  useRowDragging();
  return (
    <LayoutDirection>
      <LocalizationProvider>
        <ThemeContext.Provider value={{ themeValueProvider, selectedTheme }}>
          <DoublePressGuard>
            <ToasterProvider>
              <LumetraPortalProvider>{children}</LumetraPortalProvider>
            </ToasterProvider>
            <AlertHost />
          </DoublePressGuard>
        </ThemeContext.Provider>
      </LocalizationProvider>
    </LayoutDirection>
  );
}
