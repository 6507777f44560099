import { LumetraConfig } from '../constants/LumetraConfig';
import { resolveAllServices, resolveService } from '../container/LumetraDependencyContainer';
import type { Services } from '../container/Services';

/** Builds each language's formatter once. A language without one falls back to English. */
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
    const formatter = this.find(wanted) ?? this.find(LumetraConfig.fallbackLanguage);
    if (!formatter) throw new Error(`${this.notFoundMessage}${LumetraConfig.fallbackLanguage}`);
    return formatter;
  }

  private find(language: string): Services[Token] | undefined {
    return this.formatters.find((formatter) => formatter.language === language);
  }
}
