import { resolveService } from '../container/LumetraDependencyContainer';
import { useLocalization } from '../provider/LocalizationProvider';
import { LumetraNumberEditor } from '../utilities/LumetraNumberEditor';
import { FormatterFactory } from './FormatterFactory';

interface NumberToFormat {
  value: number;
  fractionDigits: number;
  /** Whether Arabic gets its own digits. */
  shouldLocalizeNumber: boolean;
}

/** Token "INumberFormatter". */
export interface INumberFormatter {
  readonly language: string;
  readonly languageCode: string;
  formatNumber(number: NumberToFormat): string;
}

export abstract class CommonNumberFormatter implements INumberFormatter {
  abstract readonly language: string;
  abstract readonly languageCode: string;

  formatNumber = ({ value, fractionDigits, shouldLocalizeNumber }: NumberToFormat): string => {
    const text = value.toLocaleString(this.languageCode, {
      minimumFractionDigits: fractionDigits,
      maximumFractionDigits: fractionDigits,
      numberingSystem: 'latn',
    });
    return shouldLocalizeNumber ? LumetraNumberEditor.convertToLocalizedNumber(text, this.language) : text;
  };
}

export class ArabicNumberFormatter extends CommonNumberFormatter {
  readonly language = 'ar';
  readonly languageCode = 'ar-EG';
}

export class EnglishNumberFormatter extends CommonNumberFormatter {
  readonly language = 'en';
  readonly languageCode = 'en-US';
}

export class FrenchNumberFormatter extends CommonNumberFormatter {
  readonly language = 'fr';
  readonly languageCode = 'fr-FR';
}

export class GermanNumberFormatter extends CommonNumberFormatter {
  readonly language = 'de';
  readonly languageCode = 'de-DE';
}

export class HebrewNumberFormatter extends CommonNumberFormatter {
  readonly language = 'he';
  readonly languageCode = 'he-IL';
}

export class IndonesianNumberFormatter extends CommonNumberFormatter {
  readonly language = 'id';
  readonly languageCode = 'id-ID';
}

export class ItalianNumberFormatter extends CommonNumberFormatter {
  readonly language = 'it';
  readonly languageCode = 'it-IT';
}

export class JapaneseNumberFormatter extends CommonNumberFormatter {
  readonly language = 'ja';
  readonly languageCode = 'ja-JP';
}

export class PortugueseNumberFormatter extends CommonNumberFormatter {
  readonly language = 'pt';
  readonly languageCode = 'pt-BR';
}

export class RussianNumberFormatter extends CommonNumberFormatter {
  readonly language = 'ru';
  readonly languageCode = 'ru-RU';
}

export class SpanishNumberFormatter extends CommonNumberFormatter {
  readonly language = 'es';
  readonly languageCode = 'es-ES';
}

export class TurkishNumberFormatter extends CommonNumberFormatter {
  readonly language = 'tr';
  readonly languageCode = 'tr-TR';
}

/** What the host app registers under "INumberFormatter". */
export const NumberFormatters = {
  ArabicNumberFormatter,
  EnglishNumberFormatter,
  FrenchNumberFormatter,
  GermanNumberFormatter,
  HebrewNumberFormatter,
  IndonesianNumberFormatter,
  ItalianNumberFormatter,
  JapaneseNumberFormatter,
  PortugueseNumberFormatter,
  RussianNumberFormatter,
  SpanishNumberFormatter,
  TurkishNumberFormatter,
};

/** Token "INumberFormatterFactory". */
export interface INumberFormatterFactory {
  createNumberFormatter(language?: string | null): INumberFormatter;
}

export class NumberFormatterFactory
  extends FormatterFactory<'INumberFormatter'>
  implements INumberFormatterFactory
{
  constructor() {
    super('INumberFormatter', '[NumberFormatterFactory] Default numberFormatter not found for language: ');
  }

  createNumberFormatter(language?: string | null): INumberFormatter {
    return this.create(language);
  }
}

/** Formats numbers with the decimal mark and the grouping of the app's language. */
export function useNumberFormatter(): INumberFormatter {
  const { languageTag } = useLocalization();
  return resolveService('INumberFormatterFactory').createNumberFormatter(languageTag);
}

declare module '../container/Services' {
  interface Services {
    INumberFormatter: INumberFormatter;
    INumberFormatterFactory: INumberFormatterFactory;
  }
}
