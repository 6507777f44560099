export { LumetraPressable, type LumetraPressableProps } from './LumetraPressable';
export {
  LumetraStyleFormatter,
  type LumetraAlignment,
  type LumetraLayoutProps,
  type LumetraMargin,
} from './LumetraStyleFormatter';
export { LumetraText, type LumetraTextProps } from './LumetraText';
export { LumetraTouchable, type LumetraTouchableProps } from './LumetraTouchable';
export { MAX_FONT_SIZE_MULTIPLIER, useLumetraText, type LumetraTextStyleProps } from './useLumetraText';
