import { resolveService } from '../container/LumetraDependencyContainer';
import { useLocalization } from '../provider/LocalizationProvider';
import { LANGUAGE_TO_DEFAULT_TIME_FORMATTING_TEMPLATE, type LumetraTimeFormatKeys } from './dateTemplates';
import { FormatterFactory } from './FormatterFactory';
import { TemplateFormatter, type DateForFormatting } from './TemplateFormatter';

/** Token "ITimeFormatter". */
export interface ITimeFormatter {
  readonly language: string;
  /** Returns an empty string for a missing or invalid date. */
  formatTime(date: DateForFormatting, key: LumetraTimeFormatKeys): string;
}

export abstract class BaseTimeFormatter
  extends TemplateFormatter<LumetraTimeFormatKeys>
  implements ITimeFormatter
{
  protected readonly templatesByLanguage = LANGUAGE_TO_DEFAULT_TIME_FORMATTING_TEMPLATE;

  formatTime = (date: DateForFormatting, key: LumetraTimeFormatKeys) => this.format(date, key);
}

// Italian needs no class: it has the English templates, and the factory falls back to English.
export class EnglishTimeFormatter extends BaseTimeFormatter {
  readonly language = 'en';
}

export class TurkishTimeFormatter extends BaseTimeFormatter {
  readonly language = 'tr';
}

export class SpanishTimeFormatter extends BaseTimeFormatter {
  readonly language = 'es';
}

export class PortugueseTimeFormatter extends BaseTimeFormatter {
  readonly language = 'pt';
}

export class RussianTimeFormatter extends BaseTimeFormatter {
  readonly language = 'ru';
}

export class HebrewTimeFormatter extends BaseTimeFormatter {
  readonly language = 'he';
}

export class JapaneseTimeFormatter extends BaseTimeFormatter {
  readonly language = 'ja';
}

export class ArabicTimeFormatter extends BaseTimeFormatter {
  readonly language = 'ar';
}

export class GermanTimeFormatter extends BaseTimeFormatter {
  readonly language = 'de';
}

export class FrenchTimeFormatter extends BaseTimeFormatter {
  readonly language = 'fr';
}

export class IndonesianTimeFormatter extends BaseTimeFormatter {
  readonly language = 'id';
}

/** What the host app registers under "ITimeFormatter". */
export const TimeFormatters = {
  EnglishTimeFormatter,
  TurkishTimeFormatter,
  SpanishTimeFormatter,
  PortugueseTimeFormatter,
  RussianTimeFormatter,
  HebrewTimeFormatter,
  JapaneseTimeFormatter,
  ArabicTimeFormatter,
  GermanTimeFormatter,
  FrenchTimeFormatter,
  IndonesianTimeFormatter,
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

/**
 * The time formatter of the app's language; `timeFormat2` follows the device's 24-hour setting. The host app must
 * register "ITimeFormatterFactory" and `TimeFormatters` first.
 */
export function useTimeFormatter(): ITimeFormatter {
  const { languageTag } = useLocalization();
  return resolveService('ITimeFormatterFactory').createTimeFormatter(languageTag);
}

export type TypedUseTimeFormatter = typeof useTimeFormatter;

declare module '../container/Services' {
  interface Services {
    ITimeFormatter: ITimeFormatter;
    ITimeFormatterFactory: ITimeFormatterFactory;
  }
}
