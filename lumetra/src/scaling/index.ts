export {
  LumetraDimensionEditor,
  SCREEN_HEIGHT,
  SCREEN_WIDTH,
  scaleHeight,
  scaleWidth,
} from './LumetraDimensionEditor';
