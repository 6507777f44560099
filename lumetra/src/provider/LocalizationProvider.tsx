import { createContext, useContext, useState, type ReactNode } from 'react';

import { useService } from '../container/LumetraDependencyContainer';
import type { LocalizationKey } from '../localization/LocalizationKey';
import type { LocalizationArgument } from '../services/localization';
import { LumetraNumberEditor } from '../utilities/LumetraNumberEditor';

export interface ILocalizationContext {
  /**
   * The translation of a key, with "{0}", "{1}" … filled from `args`. `language` defaults to the current one; another
   * language must have been loaded before.
   */
  localize(key: LocalizationKey, args?: readonly LocalizationArgument[], language?: string): string;
  languageTag: string;
  /**
   * Restarts the app when the writing direction changes. Rejects, and changes nothing, when the language is unavailable
   * or fails to load.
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
 * Translations, digit localization and the current language.
 *
 * @example
 * const { localize } = useLocalization();
 * const title = localize('todayScreen_title_text');
 */
export const useLocalization = (): ILocalizationContext => useContext(LocalizationContext);

export function LocalizationProvider({ children }: { children?: ReactNode }) {
  const service = useService('ILocalizationService');
  const [languageTag, setLanguageTag] = useState(() => service.getLanguage());

  // React Compiler memoizes results until these functions change, so they must be recreated for a new language.
  const context: ILocalizationContext = {
    localize: (key, args = [], language = languageTag) => service.localize(key, args, language),
    languageTag,
    async setLanguage(tag) {
      await service.setLanguage(tag);
      // A later call may have superseded this one.
      setLanguageTag(service.getLanguage());
    },
    localizeNum: (value) => LumetraNumberEditor.convertToLocalizedNumber(value, languageTag),
  };
  return <LocalizationContext.Provider value={context}>{children}</LocalizationContext.Provider>;
}
