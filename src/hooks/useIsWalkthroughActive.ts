import { useTopic } from '@orlenta/lumetra';
import { onAppStateChange } from '@orlenta/platform';
import { useEffect, useState } from 'react';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import { useService } from '#/services/serviceLocator';

/** Whether the first-run tour is pending or running. Banners are hidden during that time. */
export function useIsWalkthroughActive(): boolean {
  const service = useService('IWalkthroughTutorialService');
  const [isActive, setIsActive] = useState(() => service.getIsWalkthroughActive());
  // The tour may have been taken in another tab of the browser since.
  useEffect(() => onAppStateChange(() => setIsActive(service.getIsWalkthroughActive())), [service]);
  useTopic(PubSubToken.WALKTHROUGH_TUTORIAL_START, () => setIsActive(true));
  useTopic(PubSubToken.WALKTHROUGH_TUTORIAL_FINISHED, () => setIsActive(false));
  return isActive;
}
