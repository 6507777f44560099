/** The design system's theme hook; its type includes the app's colour keys. */
export { useLumetraTheme as useTypedLumetraTheme } from '@orlenta/lumetra';
export { useTopic } from '@orlenta/lumetra';

export { useWalkthroughSwingAnimation } from '#/components/WalkthroughTutorial/steps/parts/useWalkthroughSwingAnimation';
export { useHighlightElement } from '#/components/WalkthroughTutorial/useHighlightElement';
export { getActiveNavigationStack, useActiveNavigationStack } from '#/navigation/activeNavigationStack';

export { type ScreenBanner, useDisplayBannerForScreen } from './useDisplayBannerForScreen';
export { useAccount } from './useAccount';
export { type FailureCause, type ShowFailure, useFailureMessage } from './useFailureMessage';
export { useGoBackIf } from './useGoBackIf';
export { useHasJustChanged } from './useHasJustChanged';
export { type QelNavigation, useQelNavigation, useQelRoute } from './useQelNavigation';
export { useStateWithRef } from './useStateWithRef';
export { useStickerName } from './useStickerName';
export { hasUnsavedInput, useUnsavedInput } from './useUnsavedInput';
export { useCommand } from './useCommand';
export { type QueryResult, useQuery } from './useQuery';
export { useIsWalkthroughActive } from './useIsWalkthroughActive';
