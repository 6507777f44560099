export { useHapticFeedback } from './haptics';
export { useFullDisableGoBack } from './useFullDisableGoBack';
export { useHardwareBackButton } from './useHardwareBackButton';
export { useInsetCorners } from './useInsetCorners';
export { useIsFirstRender } from './useIsFirstRender';
export { useIsMounted } from './useIsMounted';
export { useSingleTask } from './useSingleTask';
export { getQelAppStateStatus, useQelAppStateStatus, type QelAppStateStatus } from './useQelAppStateStatus';
export { useScreenBottomDistance } from './useScreenBottomDistance';
