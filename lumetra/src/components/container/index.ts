export { LumetraContainer, type LumetraContainerProps } from './LumetraContainer';
