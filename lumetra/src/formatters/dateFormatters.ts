import { resolveService } from '../container/LumetraDependencyContainer';
import { useLocalization } from '../provider/LocalizationProvider';
import { LANGUAGE_TO_DEFAULT_DATE_FORMATTING_TEMPLATE, type LumetraDateFormatKeys } from './dateTemplates';
import { FormatterFactory } from './FormatterFactory';
import { TemplateFormatter, type DateForFormatting } from './TemplateFormatter';

/** Token "IDateFormatter". */
export interface IDateFormatter {
  readonly language: string;
  /** Empty for a date that is none. */
  formatDate(date: DateForFormatting, key: LumetraDateFormatKeys): string;
}

export abstract class BaseDateFormatter
  extends TemplateFormatter<LumetraDateFormatKeys>
  implements IDateFormatter
{
  formatDate = (date: DateForFormatting, key: LumetraDateFormatKeys) => this.format(date, key);
}

const dateFormatterOf = (language: keyof typeof LANGUAGE_TO_DEFAULT_DATE_FORMATTING_TEMPLATE) =>
  class extends BaseDateFormatter {
    constructor() {
      super(language, LANGUAGE_TO_DEFAULT_DATE_FORMATTING_TEMPLATE[language]);
    }
  };

/** What the host app registers under "IDateFormatter". */
export const DateFormatters = {
  EnglishDateFormatter: dateFormatterOf('en'),
  TurkishDateFormatter: dateFormatterOf('tr'),
  SpanishDateFormatter: dateFormatterOf('es'),
  PortugueseDateFormatter: dateFormatterOf('pt'),
  RussianDateFormatter: dateFormatterOf('ru'),
  HebrewDateFormatter: dateFormatterOf('he'),
  ArabicDateFormatter: dateFormatterOf('ar'),
  GermanDateFormatter: dateFormatterOf('de'),
  FrenchDateFormatter: dateFormatterOf('fr'),
  JapaneseDateFormatter: dateFormatterOf('ja'),
  IndonesianDateFormatter: dateFormatterOf('id'),
  ItalianDateFormatter: dateFormatterOf('it'),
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
 * Writes dates as the language of the app does.
 *
 * @example
 * const { formatDate } = useDateFormatter();
 * formatDate(badge.earnedAt, 'dateFormat7'); // 'Mar 5, 2024'
 */
export function useDateFormatter(): IDateFormatter {
  const { languageTag } = useLocalization();
  return resolveService('IDateFormatterFactory').createDateFormatter(languageTag);
}
