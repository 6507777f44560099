import { LumetraNumberEditor } from './LumetraNumberEditor';

/** A height that is stored as feet × 100 + inches: 511 is 5 feet 11. */
export class LumetraImperialFeetFormatter {
  static convertForBackend(height: string | number): number {
    return Number(height);
  }

  /** @example formatForFrontEnd(506) // '5.6' */
  static formatForFrontEnd(height: number): string {
    return `${Math.trunc(height / 100)}.${height % 100}`;
  }
}

export const LumetraMeasurementEditor = {
  /** Feet before the point, inches behind it: 5.11 reads 5’11”. */
  formatImperialWeightDisplay(value: number, language: string): string {
    const text = LumetraNumberEditor.convertToLocalizedNumber(value, language);
    return Number.isInteger(value) ? `${text}’` : `${text.replace('.', '’')}”`;
  },
};
