import { createContext, useContext, useState, type ReactNode } from 'react';

import { useService } from '../container/LumetraDependencyContainer';
import type { LocalizationKey } from '../localization';
import type { LocalizationArgument } from '../services/localization';
import { LumetraNumberEditor } from '../utilities/LumetraNumberEditor';

export interface ILocalizationContext {
  /** The text of a key, "{0}", "{1}" … in it filled from `args`. The language is the current one unless told. */
  localize(key: LocalizationKey, args?: readonly LocalizationArgument[], language?: string): string;
  languageTag: string;
  /**
   * Restarts the app when the writing direction changes. Rejects, and changes nothing, for a language that the
   * app does not have or that can't be fetched now.
   */
  setLanguage(languageTag: string): Promise<void>;
  /** The number in the digits of the current language. */
  localizeNum(value: string | number | null | undefined): string;
}

const LocalizationContext = createContext<ILocalizationContext>({
  localize: () => 'Mocked localization value',
  languageTag: 'en',
  setLanguage: async () => {},
  localizeNum: () => '',
});

/**
 * Texts, numbers and the language.
 *
 * @example
 * const { localize } = useLocalization();
 * const title = localize('todayScreen_title_text');
 */
export const useLocalization = (): ILocalizationContext => useContext(LocalizationContext);

export function LocalizationProvider({ children }: { children?: ReactNode }) {
  const service = useService('ILocalizationService');
  const [languageTag, setLanguageTag] = useState(() => service.getLanguage());

  // The compiler keeps what a component made with these functions until they change, so a new language needs new ones.
  const context: ILocalizationContext = {
    localize: (key, args = [], language = languageTag) => service.localize(key, args, language),
    languageTag,
    async setLanguage(tag) {
      await service.setLanguage(tag);
      // A later choice may have overtaken this one.
      setLanguageTag(service.getLanguage());
    },
    localizeNum: (value) => LumetraNumberEditor.convertToLocalizedNumber(value, languageTag),
  };
  return <LocalizationContext.Provider value={context}>{children}</LocalizationContext.Provider>;
}
