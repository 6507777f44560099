import { resolveService } from '../container/LumetraDependencyContainer';
import { useLocalization } from '../provider/LocalizationProvider';
import { LANGUAGE_TO_DEFAULT_TIME_FORMATTING_TEMPLATE, type LumetraTimeFormatKeys } from './dateTemplates';
import { FormatterFactory } from './FormatterFactory';
import { TemplateFormatter, type DateForFormatting } from './TemplateFormatter';

/** Token "ITimeFormatter". */
export interface ITimeFormatter {
  readonly language: string;
  /** Empty for a date that is none. */
  formatTime(date: DateForFormatting, key: LumetraTimeFormatKeys): string;
}

export abstract class BaseTimeFormatter
  extends TemplateFormatter<LumetraTimeFormatKeys>
  implements ITimeFormatter
{
  formatTime = (date: DateForFormatting, key: LumetraTimeFormatKeys) => this.format(date, key);
}

const timeFormatterOf = (language: keyof typeof LANGUAGE_TO_DEFAULT_TIME_FORMATTING_TEMPLATE) =>
  class extends BaseTimeFormatter {
    constructor() {
      super(language, LANGUAGE_TO_DEFAULT_TIME_FORMATTING_TEMPLATE[language]);
    }
  };

/** What the host app registers under "ITimeFormatter". */
export const TimeFormatters = {
  EnglishTimeFormatter: timeFormatterOf('en'),
  TurkishTimeFormatter: timeFormatterOf('tr'),
  SpanishTimeFormatter: timeFormatterOf('es'),
  PortugueseTimeFormatter: timeFormatterOf('pt'),
  RussianTimeFormatter: timeFormatterOf('ru'),
  HebrewTimeFormatter: timeFormatterOf('he'),
  JapaneseTimeFormatter: timeFormatterOf('ja'),
  ArabicTimeFormatter: timeFormatterOf('ar'),
  GermanTimeFormatter: timeFormatterOf('de'),
  FrenchTimeFormatter: timeFormatterOf('fr'),
  IndonesianTimeFormatter: timeFormatterOf('id'),
  ItalianTimeFormatter: timeFormatterOf('it'),
};

/** Token "ITimeFormatterFactory". */
export interface ITimeFormatterFactory {
  createTimeFormatter(language?: string | null): ITimeFormatter;
}

export class TimeFormatterFactory
  extends FormatterFactory<'ITimeFormatter'>
  implements ITimeFormatterFactory
{
  constructor() {
    super('ITimeFormatter', '[TimeFormatterFactory] Default timeFormatter not found for language: ');
  }

  createTimeFormatter(language?: string | null): ITimeFormatter {
    return this.create(language);
  }
}

/** Writes times of day as the language of the app does; `timeFormat2` also follows the device's clock. */
export function useTimeFormatter(): ITimeFormatter {
  const { languageTag } = useLocalization();
  return resolveService('ITimeFormatterFactory').createTimeFormatter(languageTag);
}
