/** All ten are Arabic-Indic. The Persian zero looks alike, but beside these "10:30" would read as "30:10". */
const ARABIC_DIGITS = '\u0660\u0661\u0662\u0663\u0664\u0665\u0666\u0667\u0668\u0669';

class NumberEditor {
  /** The number, or each digit of a text, in the digits of the language. Empty for a missing value. */
  convertToLocalizedNumber(value: string | number | null | undefined, languageTag: string): string {
    if (value == null || Number.isNaN(value)) return '';
    const text = String(value);
    if (languageTag !== 'ar') return text;
    // The last four bits of a digit's code are its value.
    return text.replace(/[0-9\u06F0-\u06F9]/g, (digit) => ARABIC_DIGITS.charAt(digit.charCodeAt(0) & 15));
  }
}

export const LumetraNumberEditor = new NumberEditor();
