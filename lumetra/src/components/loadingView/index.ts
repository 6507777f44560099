export { LumetraLoadingView, type LumetraLoadingViewProps } from './LumetraLoadingView';
