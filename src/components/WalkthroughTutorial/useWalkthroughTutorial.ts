import { createContext, useContext, useEffect } from 'react';

import type { WalkthroughEngine } from './WalkthroughEngine';

type WalkthroughTutorial = Omit<WalkthroughEngine, 'state'> & { isStarted: boolean; isCompleted: boolean };

const missing = (name: string) => (): never => {
  throw new Error(
    `No implementation for '${name}' found! Did you forget to wrap your app in <WalkthroughTutorialProvider /> ?`,
  );
};

export const WalkthroughTutorialContext = createContext<WalkthroughTutorial>({
  isStarted: false,
  isCompleted: false,
  rootViewRef: { current: null },
  startTutorial: missing('startTutorial'),
  nextTutorialStep: missing('nextStep'),
  finishTutorial: missing('finishTutorial'),
  addStepHighlightContext: missing('addStepHighlightContext'),
  removeStepHighlightContext: missing('removeStepHighlightContext'),
  getStepHighlightContext: missing('getStepHighlightContext'),
});

export const useWalkthroughTutorial = () => useContext(WalkthroughTutorialContext);

/** Ends a running tour when this screen has nothing to show for it. */
export function useFinishWalkthroughIf(condition: boolean): void {
  const { isStarted, finishTutorial } = useWalkthroughTutorial();
  useEffect(() => {
    if (isStarted && condition) finishTutorial();
  }, [isStarted, condition, finishTutorial]);
}
