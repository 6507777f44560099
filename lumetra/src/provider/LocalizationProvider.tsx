import { createContext, useContext, useState, type ReactNode } from 'react';

import { useService } from '../container/LumetraDependencyContainer';

export interface ILocalizationContext {
  /** The text of a key; `{0}`, `{1}` … in it are filled with `args`. The language is the current one unless told. */
  localize(key: string, args?: readonly unknown[], language?: string): string;
  languageTag: string;
  /** Throws for a language that the app does not have. Restarts the app when the writing direction changes. */
  setLanguage(languageTag: string): void;
  /** The number in the digits of the current language. */
  localizeNum(value: number | null | undefined): string;
}

type LocalizationService = Omit<ILocalizationContext, 'languageTag'> & { getLanguage(): string };

const LocalizationContext = createContext<ILocalizationContext>({
  localize: () => 'Mocked localization value',
  languageTag: 'en',
  setLanguage() {},
  localizeNum: () => '',
});

/**
 * Texts, numbers and the language.
 *
 * @example
 * const { localize } = useLocalization();
 * const title = localize('todayScreenTitle');
 */
export const useLocalization = (): ILocalizationContext => useContext(LocalizationContext);

export function LocalizationProvider({ children }: { children?: ReactNode }) {
  const service = useService<LocalizationService>('ILocalizationService');
  const [languageTag, setLanguageTag] = useState(() => service.getLanguage());

  const context: ILocalizationContext = {
    localize: (key, args = [], language) => service.localize(key, args, language),
    languageTag,
    setLanguage(tag) {
      service.setLanguage(tag);
      setLanguageTag(tag);
    },
    localizeNum: (value) => service.localizeNum(value),
  };
  return <LocalizationContext.Provider value={context}>{children}</LocalizationContext.Provider>;
}
