export { DateAndTimeFormattingUtilities } from './DateAndTimeFormattingUtilities';
export * from './dateFormatters';
export {
  LANGUAGE_TO_DEFAULT_DATE_FORMATTING_TEMPLATE,
  LANGUAGE_TO_DEFAULT_TIME_FORMATTING_TEMPLATE,
  UPPERCASE_PREFIX_FOR_DATE_AND_TIME_FORMATTING,
  type LumetraDateFormatKeys,
  type LumetraTimeFormatKeys,
} from './dateTemplates';
export {
  type ILumetraDisplayUnitWithValue,
  LumetraDisplayUnitWithValue,
  useDisplayUnitWithValue,
} from './LumetraDisplayUnitWithValue';
export * from './numberFormatters';
export type { DateForFormatting } from './TemplateFormatter';
export * from './timeFormatters';
