import type { ScreenName } from '#/constants/AppConstantsIndex';
import { useService } from '#/services/serviceLocator';
import { useMotivationStore } from '#/stores';

export type ScreenBanner = 'motivation' | 'app' | 'none';

/** What stands in the banner slot of a screen: today's quote before the app's own banner. */
export function useDisplayBannerForScreen(screen: ScreenName): ScreenBanner {
  const motivation = useService('IMotivationService');
  const config = useService('IRemoteConfigJsonGetter');
  const isMotivationShown = useMotivationStore(() =>
    motivation.getMotivationBannerVisibilityByScreen(screen),
  );
  if (isMotivationShown) return 'motivation';
  return config.get('banner_config').plus.enabled ? 'app' : 'none';
}
