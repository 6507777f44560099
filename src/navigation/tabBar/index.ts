export { InternalTabSwitchedPubSubData } from './InternalTabSwitchedPubSubData';
export { QelTabBar } from './QelTabBar';
export { QelTabBarAddButton } from './QelTabBarAddButton';
export { QelTabBarButton, TAB_BAR_HEIGHT } from './QelTabBarButton';
