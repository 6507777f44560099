import { resolveAllServices, resolveService } from '../container/LumetraDependencyContainer';
import type { ILocalizationService } from '../services/localization/ILocalizationService';

const DEFAULT_LANGUAGE = 'en';

/** One formatter for each language, made once; a language without one gets the English. */
export abstract class FormatterFactory<Formatter extends { readonly language: string }> {
  private readonly localizationService = resolveService<ILocalizationService>('ILocalizationService');
  private readonly formatters: readonly Formatter[];

  protected constructor(
    formatterToken: string,
    private readonly notFoundMessage: string,
  ) {
    this.formatters = resolveAllServices<Formatter>(formatterToken);
  }

  protected create(language: string | null | undefined): Formatter {
    const wanted = language ?? this.localizationService.getLanguage();
    const formatter = this.find(wanted) ?? this.find(DEFAULT_LANGUAGE);
    if (!formatter) throw new Error(`${this.notFoundMessage}${DEFAULT_LANGUAGE}`);
    return formatter;
  }

  private find(language: string): Formatter | undefined {
    return this.formatters.find((formatter) => formatter.language === language);
  }
}
