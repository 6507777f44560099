import { useLocalization } from '../provider/LocalizationProvider';
import { getPluralGroup } from './pluralGroup';
import { unitWords, type LumetraUnit } from './unitWords';

interface CountedUnit {
  unit: LumetraUnit;
  value: number;
  /** The variant of the word. The tables hold only lower-case words. */
  type?: 'lowerCase';
}

/**
 * The plural forms of units in one language.
 *
 * @example
 * const { localizeUnit } = useLumetraUnitLocalizer();
 * localizeUnit({ unit: 'day', value: 5 }); // 'days', 'дней', 'أيام'
 */
export class LumetraUnitLocalizer {
  constructor(private readonly language: string) {}

  /** False where the word alone says how many: "יומיים" is two days. */
  getShouldValueBeDisplayed = ({ unit, value }: CountedUnit): boolean => {
    if (value !== 1 && value !== 2) return true;
    if (this.language === 'he') return value === 2 && (unit === 'minute' || unit === 'time');
    return this.language !== 'ar';
  };

  localizeUnit = ({ unit, value }: CountedUnit): string => {
    const word = (unitWords[this.language] ?? unitWords.en)[unit];
    return word[getPluralGroup(this.language, value)] ?? word.other;
  };

  localizeUnitWithValue = ({ unit, value }: CountedUnit): { value: number | ''; unit: string } => ({
    value: this.getShouldValueBeDisplayed({ unit, value }) ? value : '',
    unit: this.localizeUnit({ unit, value }),
  });
}

export function useLumetraUnitLocalizer(): LumetraUnitLocalizer {
  const { languageTag } = useLocalization();
  return new LumetraUnitLocalizer(languageTag);
}
