import { resolveAllServices, resolveService } from '../container/LumetraDependencyContainer';
import type { Services } from '../container/Services';

const DEFAULT_LANGUAGE = 'en';

/** One formatter for each language, made once; a language without one gets the English. */
export abstract class FormatterFactory<
  Token extends 'INumberFormatter' | 'IDateFormatter' | 'ITimeFormatter',
> {
  private readonly localizationService = resolveService('ILocalizationService');
  private readonly formatters: readonly Services[Token][];

  protected constructor(
    formatterToken: Token,
    private readonly notFoundMessage: string,
  ) {
    this.formatters = resolveAllServices(formatterToken);
  }

  protected create(language: string | null | undefined): Services[Token] {
    const wanted = language ?? this.localizationService.getLanguage();
    const formatter = this.find(wanted) ?? this.find(DEFAULT_LANGUAGE);
    if (!formatter) throw new Error(`${this.notFoundMessage}${DEFAULT_LANGUAGE}`);
    return formatter;
  }

  private find(language: string): Services[Token] | undefined {
    return this.formatters.find((formatter) => formatter.language === language);
  }
}
