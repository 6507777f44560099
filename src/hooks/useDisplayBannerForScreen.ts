import type { ScreenName } from '#/constants/AppConstantsIndex';
import type { IRemoteConfigJsonGetter } from '#/services/remoteConfig/IRemoteConfigJsonGetter';
import { useService } from '#/services/serviceLocator';
import { useMotivationStore } from '#/stores';

export type ScreenBanner = 'motivation' | 'app' | 'none';

interface MotivationBanners {
  getMotivationBannerVisibilityByScreen(screen: ScreenName): boolean;
}

/** What stands in the banner slot of a screen: today's quote before the app's own banner. */
export function useDisplayBannerForScreen(screen: ScreenName): ScreenBanner {
  const motivation = useService<MotivationBanners>('IMotivationService');
  const config = useService<IRemoteConfigJsonGetter>('IRemoteConfigJsonGetter');
  const isMotivationShown = useMotivationStore(
    ({ isBannerActive }) => isBannerActive && motivation.getMotivationBannerVisibilityByScreen(screen),
  );
  if (isMotivationShown) return 'motivation';
  return config.get('banner_config').plus.enabled ? 'app' : 'none';
}
