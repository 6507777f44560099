import type { ScreenName } from '#/constants/AppConstantsIndex';
import { useService } from '#/services/serviceLocator';
import { useMotivationStore } from '#/stores';

export type ScreenBanner = 'motivation' | 'app' | 'none';

/** Chooses the banner of a screen. Today's quote takes priority over the configurable banner. */
export function useDisplayBannerForScreen(screen: ScreenName): ScreenBanner {
  const motivation = useService('IMotivationService');
  const config = useService('IRemoteConfigJsonGetter');
  const isMotivationShown = useMotivationStore(() =>
    motivation.getMotivationBannerVisibilityByScreen(screen),
  );
  if (isMotivationShown) return 'motivation';
  return config.get('banner_config').plus.enabled ? 'app' : 'none';
}
