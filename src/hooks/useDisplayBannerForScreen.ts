import type { Services } from '@orlenta/lumetra';

import type { ScreenName } from '#/constants/AppConstantsIndex';
import { findService, useService } from '#/services/serviceLocator';
import { useMotivationStore } from '#/stores';

export type ScreenBanner = 'motivation' | 'app' | 'none';

declare module '@orlenta/lumetra' {
  interface Services {
    IMotivationService: { getMotivationBannerVisibilityByScreen(screen: ScreenName): boolean };
  }
}

/** What stands in the banner slot of a screen: today's quote before the app's own banner. */
export function useDisplayBannerForScreen(screen: ScreenName): ScreenBanner {
  const motivation = findService<Services['IMotivationService']>('IMotivationService');
  const config = useService('IRemoteConfigJsonGetter');
  const isMotivationShown = useMotivationStore(
    ({ isBannerActive }) => isBannerActive && motivation?.getMotivationBannerVisibilityByScreen(screen),
  );
  if (isMotivationShown) return 'motivation';
  return config.get('banner_config').plus.enabled ? 'app' : 'none';
}
