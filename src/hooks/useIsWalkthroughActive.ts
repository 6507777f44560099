import { useTopic } from '@orlenta/lumetra';
import { useState } from 'react';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import { resolveService } from '#/services/serviceLocator';

/** Whether the first-run tour is pending or running. Banners are hidden during that time. */
export function useIsWalkthroughActive(): boolean {
  const [isActive, setIsActive] = useState(() =>
    resolveService('IWalkthroughTutorialService').getIsWalkthroughActive(),
  );
  useTopic(PubSubToken.WALKTHROUGH_TUTORIAL_START, () => setIsActive(true));
  useTopic(PubSubToken.WALKTHROUGH_TUTORIAL_FINISHED, () => setIsActive(false));
  return isActive;
}
