export { LumetraProgressBar, type LumetraProgressBarProps } from './LumetraProgressBar';
