export { HeaderFade } from './HeaderFade';
export { LumetraNavigationHeader, type LumetraNavigationHeaderProps } from './LumetraNavigationHeader';
export { LumetraNavigationHeaderV6, type LumetraNavigationHeaderV6Props } from './LumetraNavigationHeaderV6';
export type { NavigationHeaderButton, NavigationHeaderOptions } from './NavigationHeaderBar';
