import { findService } from '../serviceLocator';

interface WalkthroughState {
  getIsWalkthroughActive(): boolean;
  shouldSeeWalkthrough(): boolean;
}

/** Undefined while the app has no tour. */
export const findWalkthroughService = () => findService<WalkthroughState>('IWalkthroughTutorialService');
