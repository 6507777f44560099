import {
  getFeetAndInchByImperialValue,
  getImperialValueByTotalInches,
  INCHES_PER_FOOT,
} from './imperialHeight';
import { CM_TO_INCH, INCH_TO_CM } from './UnitConversionConstants';

/** Converts between whole centimetres and the ruler's imperial heights, feet × 100 + inches. */
export const LumetraRulerUnitConverter = {
  convertRulerFeetToCentimeter(code: number): number {
    const { feet, inches } = getFeetAndInchByImperialValue(code);
    return Math.round((feet * INCHES_PER_FOOT + inches) * INCH_TO_CM);
  },

  /** Rounds before it splits off the feet, so that 152 cm is 5 ft 0 in and not 4 ft 12 in. */
  convertCentimeterToRulerFeet: (centimeters: number): number =>
    getImperialValueByTotalInches(Math.round(centimeters * CM_TO_INCH)),
};
