export { InternalTabSwitchedPubSubData } from './InternalTabSwitchedPubSubData';
export { QelTabBar } from './QelTabBar';
export { ADD_BUTTON_TOP_MARGIN, QelTabBarAddButton } from './QelTabBarAddButton';
export { QelTabBarButton, TAB_BAR_HEIGHT } from './QelTabBarButton';
