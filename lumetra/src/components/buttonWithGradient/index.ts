export { LumetraButtonWithGradient, type LumetraButtonWithGradientProps } from './LumetraButtonWithGradient';
