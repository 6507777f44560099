export { LumetraFullScreenFrame, type LumetraFullScreenFrameProps } from './LumetraFullScreenFrame';
