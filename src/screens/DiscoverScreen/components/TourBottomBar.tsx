import { scaleWidth } from '@orlenta/lumetra';

import { BottomBar, type BottomBarProps } from '#/components/BottomBar';
import { useHighlightElement, type WalkthroughTutorialStepId } from '#/components/WalkthroughTutorial';

interface TourBottomBarProps extends Omit<BottomBarProps, 'buttonRef'> {
  /** The tour's step that points at the button, and what it calls in place of a press. */
  tourStep: { stepId: WalkthroughTutorialStepId; onPress: () => unknown };
}

export function TourBottomBar({ tourStep, ...bar }: TourBottomBarProps) {
  const { viewRef } = useHighlightElement({
    ...tourStep,
    highlightOptions: { mode: 'rectangle', padding: scaleWidth(6), borderRadius: scaleWidth(16) },
  });
  return <BottomBar {...bar} buttonRef={viewRef} />;
}
