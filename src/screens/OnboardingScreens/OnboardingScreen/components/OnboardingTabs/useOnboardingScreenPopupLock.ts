import { useEffect, useState } from 'react';

import type { OnboardingTabId } from '#/constants/onboarding';
import { useQelNavigation, useTopic } from '#/hooks';
import { OnboardingScreenClosedPubSubData } from '#/messages';
import { useService } from '#/services/serviceLocator';

/** Whether the page is still covered by a hand-off screen that opened with it. */
export function useOnboardingScreenPopupLock(tabId: OnboardingTabId): boolean {
  const navigation = useQelNavigation();
  const remoteConfig = useService('IRemoteConfigJsonGetter');
  const [isLocked, setIsLocked] = useState(() => {
    const config = remoteConfig.get('onboarding_config');
    const handOffTabIds = [
      config.createPlanTabId,
      config.rateUsFlowTabId,
      config.allowNotificationsFlowTabId,
    ];
    return handOffTabIds.includes(tabId) && !navigation.isFocused();
  });

  useTopic(OnboardingScreenClosedPubSubData, () => setIsLocked(false));
  // A screen whose code could not be downloaded closes without publishing the message.
  useEffect(() => navigation.addListener('focus', () => setIsLocked(false)), [navigation]);

  return isLocked;
}
