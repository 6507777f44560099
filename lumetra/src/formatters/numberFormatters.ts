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
  protected constructor(
    readonly language: string,
    readonly languageCode: string,
  ) {}

  formatNumber = ({ value, fractionDigits, shouldLocalizeNumber }: NumberToFormat): string => {
    const text = value.toLocaleString(this.languageCode, {
      minimumFractionDigits: fractionDigits,
      maximumFractionDigits: fractionDigits,
      numberingSystem: 'latn',
    });
    return shouldLocalizeNumber ? LumetraNumberEditor.convertToLocalizedNumber(text, this.language) : text;
  };
}

const numberFormatterOf = (languageCode: string) =>
  class extends CommonNumberFormatter {
    constructor() {
      super(languageCode.slice(0, 2), languageCode);
    }
  };

/** What the host app registers under "INumberFormatter". */
export const NumberFormatters = {
  ArabicNumberFormatter: numberFormatterOf('ar-EG'),
  EnglishNumberFormatter: numberFormatterOf('en-US'),
  FrenchNumberFormatter: numberFormatterOf('fr-FR'),
  GermanNumberFormatter: numberFormatterOf('de-DE'),
  HebrewNumberFormatter: numberFormatterOf('he-IL'),
  IndonesianNumberFormatter: numberFormatterOf('id-ID'),
  ItalianNumberFormatter: numberFormatterOf('it-IT'),
  JapaneseNumberFormatter: numberFormatterOf('ja-JP'),
  PortugueseNumberFormatter: numberFormatterOf('pt-BR'),
  RussianNumberFormatter: numberFormatterOf('ru-RU'),
  SpanishNumberFormatter: numberFormatterOf('es-ES'),
  TurkishNumberFormatter: numberFormatterOf('tr-TR'),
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

/** Writes numbers with the decimal mark and the grouping of the app's language. */
export function useNumberFormatter(): INumberFormatter {
  const { languageTag } = useLocalization();
  return resolveService('INumberFormatterFactory').createNumberFormatter(languageTag);
}
