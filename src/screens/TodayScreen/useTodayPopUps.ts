import { useFullDisableGoBack } from '@orlenta/lumetra';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { useWalkthroughTutorial } from '#/components/WalkthroughTutorial';
import { useTopic } from '#/hooks';
import { HabitItemAddedPubSubData } from '#/messages';
import { RateUsModalPopUpItem } from '#/services/popUpQueue/RateUsModalPopUpItem';
import { WalkthroughTutorialPopUpItem } from '#/services/popUpQueue/WalkthroughTutorialPopUpItem';
import { resolveService } from '#/services/serviceLocator';

function offerTour() {
  const timer = setTimeout(() => resolveService('IPopUpQueue').pushItem(new WalkthroughTutorialPopUpItem()));
  return () => clearTimeout(timer);
}

/** Queues the first-run tour and the rating dialog. Each decides for itself whether it is due. */
export function useTodayPopUps(): void {
  // On focus, not on mount: the screen is also mounted beneath one that a link has opened.
  // `useFocusEffect` misses the first focus after the switch from the onboarding's stack.
  const isFocused = useIsFocused();
  useEffect(() => (isFocused ? offerTour() : undefined), [isFocused]);
  useFullDisableGoBack(useWalkthroughTutorial().isStarted);
  useTopic(HabitItemAddedPubSubData, () =>
    resolveService('IPopUpQueue').pushItem(new RateUsModalPopUpItem()),
  );
}
