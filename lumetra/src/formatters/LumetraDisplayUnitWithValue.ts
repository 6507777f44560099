import { useLocalization } from '../provider/LocalizationProvider';

const LANGUAGES_THAT_REQUIRE_SPACE = ['es'];

export interface ILumetraDisplayUnitWithValue {
  display(value: string | number, unit: string): string;
}

/** Joins a number with its unit: "5 kg" in Spanish, "5kg" elsewhere. */
export class LumetraDisplayUnitWithValue implements ILumetraDisplayUnitWithValue {
  constructor(private readonly language: string) {}

  display(value: string | number, unit: string): string {
    return `${value}${LANGUAGES_THAT_REQUIRE_SPACE.includes(this.language) ? ' ' : ''}${unit}`;
  }
}

export function useDisplayUnitWithValue(): LumetraDisplayUnitWithValue {
  const { languageTag } = useLocalization();
  return new LumetraDisplayUnitWithValue(languageTag);
}
