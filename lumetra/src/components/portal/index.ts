export { CoveredView, type CoveredViewProps } from './CoveredView';
export { LumetraPortal, type LumetraPortalProps } from './LumetraPortal';
export { LumetraPortalHost, type LumetraPortalHostProps } from './LumetraPortalHost';
export { LumetraPortalHostNames } from './LumetraPortalHostNames';
export { LumetraPortalProvider } from './LumetraPortalProvider';
