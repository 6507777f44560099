export { LumetraParsedText, type LumetraParsedTextProps } from './LumetraParsedText';
export type { LumetraParseType } from './splitText';
