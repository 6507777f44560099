export { LumetraButton, type LumetraButtonProps } from './LumetraButton';
export type { LumetraButtonSize, LumetraButtonVariant } from './buttonDesigner';
