export { LumetraStatusBar } from './LumetraStatusBar';
