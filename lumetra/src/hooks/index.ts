export { useHapticFeedback } from './haptics';
export { useFullDisableGoBack } from './useFullDisableGoBack';
export { useHardwareBackButton } from './useHardwareBackButton';
export { useIsFirstRender } from './useIsFirstRender';
