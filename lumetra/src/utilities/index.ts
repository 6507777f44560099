export { formatTimeOfDay } from './formatTimeOfDay';
export { LumetraImperialFeetFormatter, LumetraMeasurementEditor } from './imperialLengths';
export { LumetraColorEditor } from './LumetraColorEditor';
export { LumetraDateHelper } from './LumetraDateHelper';
export { LumetraInterpolatableNumber, LumetraMathHelper } from './LumetraMathHelper';
export { LumetraNumberEditor } from './LumetraNumberEditor';
export { LumetraUnitLocalizer, useLumetraUnitLocalizer } from './LumetraUnitLocalizer';
export { patternOf } from './patternOf';
export { shuffleArray } from './shuffleArray';
export { sleep } from './sleep';
export type { LumetraUnit } from './unitWords';
export {
  getFirstDayOfWeek,
  getLocaleAwareWeekdays,
  getWeekdays,
  LumetraDayOfWeek,
  type WeekdayInfo,
} from './weekdays';
