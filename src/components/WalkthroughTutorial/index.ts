export { useWalkthroughSwingAnimation } from './steps/parts/useWalkthroughSwingAnimation';
export { useHighlightElement } from './useHighlightElement';
export { useFinishWalkthroughIf, useWalkthroughTutorial } from './useWalkthroughTutorial';
export { WalkthroughTutorialProvider } from './WalkthroughTutorialProvider';
export { WalkthroughTutorialStepId } from './WalkthroughTutorialStepId';
