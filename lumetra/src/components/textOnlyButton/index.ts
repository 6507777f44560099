export { LumetraTextOnlyButton, type LumetraTextOnlyButtonProps } from './LumetraTextOnlyButton';
