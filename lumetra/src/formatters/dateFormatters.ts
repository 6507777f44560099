import { resolveService } from '../container/LumetraDependencyContainer';
import { useLocalization } from '../provider/LocalizationProvider';
import { LANGUAGE_TO_DEFAULT_DATE_FORMATTING_TEMPLATE, type LumetraDateFormatKeys } from './dateTemplates';
import { FormatterFactory } from './FormatterFactory';
import { TemplateFormatter, type DateForFormatting } from './TemplateFormatter';

/** Token "IDateFormatter". */
export interface IDateFormatter {
  readonly language: string;
  /** Returns an empty string for a missing or invalid date. */
  formatDate(date: DateForFormatting, key: LumetraDateFormatKeys): string;
}

export abstract class BaseDateFormatter
  extends TemplateFormatter<LumetraDateFormatKeys>
  implements IDateFormatter
{
  protected readonly templatesByLanguage = LANGUAGE_TO_DEFAULT_DATE_FORMATTING_TEMPLATE;

  formatDate = (date: DateForFormatting, key: LumetraDateFormatKeys) => this.format(date, key);
}

// Italian needs no class: it has the English templates, and the factory falls back to English.
export class EnglishDateFormatter extends BaseDateFormatter {
  readonly language = 'en';
}

export class TurkishDateFormatter extends BaseDateFormatter {
  readonly language = 'tr';
}

export class SpanishDateFormatter extends BaseDateFormatter {
  readonly language = 'es';
}

export class PortugueseDateFormatter extends BaseDateFormatter {
  readonly language = 'pt';
}

export class RussianDateFormatter extends BaseDateFormatter {
  readonly language = 'ru';
}

export class HebrewDateFormatter extends BaseDateFormatter {
  readonly language = 'he';
}

export class ArabicDateFormatter extends BaseDateFormatter {
  readonly language = 'ar';
}

export class GermanDateFormatter extends BaseDateFormatter {
  readonly language = 'de';
}

export class FrenchDateFormatter extends BaseDateFormatter {
  readonly language = 'fr';
}

export class JapaneseDateFormatter extends BaseDateFormatter {
  readonly language = 'ja';
}

export class IndonesianDateFormatter extends BaseDateFormatter {
  readonly language = 'id';
}

/** What the host app registers under "IDateFormatter". */
export const DateFormatters = {
  EnglishDateFormatter,
  TurkishDateFormatter,
  SpanishDateFormatter,
  PortugueseDateFormatter,
  RussianDateFormatter,
  HebrewDateFormatter,
  ArabicDateFormatter,
  GermanDateFormatter,
  FrenchDateFormatter,
  JapaneseDateFormatter,
  IndonesianDateFormatter,
};

/** Token "IDateFormatterFactory". */
export interface IDateFormatterFactory {
  createDateFormatter(language?: string | null): IDateFormatter;
}

export class DateFormatterFactory
  extends FormatterFactory<'IDateFormatter'>
  implements IDateFormatterFactory
{
  constructor() {
    super('IDateFormatter', '[DateFormatterFactory] Default dateFormatter not found for language: ');
  }

  createDateFormatter(language?: string | null): IDateFormatter {
    return this.create(language);
  }
}

/**
 * The date formatter of the app's language.
 *
 * @example
 * const { formatDate } = useDateFormatter();
 * formatDate(badge.earnedAt, 'dateFormat7'); // 'Mar 5, 2024'
 */
export function useDateFormatter(): IDateFormatter {
  const { languageTag } = useLocalization();
  return resolveService('IDateFormatterFactory').createDateFormatter(languageTag);
}

export type TypedUseDateFormatter = typeof useDateFormatter;

declare module '../container/Services' {
  interface Services {
    IDateFormatter: IDateFormatter;
    IDateFormatterFactory: IDateFormatterFactory;
  }
}
