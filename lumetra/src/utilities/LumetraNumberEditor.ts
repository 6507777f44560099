const ARABIC_DIGITS = '۰١٢٣٤٥٦٧٨٩';

export const LumetraNumberEditor = {
  /** The number, or each digit of a text, in the digits of the language. Empty for a missing value. */
  convertToLocalizedNumber(value: string | number | null | undefined, languageTag: string): string {
    if (value == null || Number.isNaN(value)) return '';
    const text = String(value);
    return languageTag === 'ar' ? text.replace(/\d/g, (digit) => ARABIC_DIGITS.charAt(Number(digit))) : text;
  },
};
