import { LumetraLocalLocalizationSource } from '@orlenta/lumetra';
import { getDeviceLanguages, isFirstVisit, loadFonts, prefetchRemoteConfig } from '@orlenta/platform';

import { DotEnv } from '#/config/DotEnv';
import { AppLocalizationFiles } from '#/localization/AppLocalizationFiles';
import { LocalLocalizationSource } from '#/localization/LocalLocalizationSource';
import { OnboardingWelcomeScreen } from '#/screens/OnboardingScreens/screens';

// Starts the downloads of the welcome screen while the rest of the entry bundle is still being evaluated.
// Failures are ignored here: the start asks for the same files again, or reports them.
if (isFirstVisit()) {
  const language = getDeviceLanguages().find((tag) => Object.hasOwn(AppLocalizationFiles, tag)) ?? 'en';
  void Promise.allSettled([
    new LocalLocalizationSource().loadLanguage(language),
    new LumetraLocalLocalizationSource().loadLanguage(language),
    loadFonts(language),
    prefetchRemoteConfig(DotEnv.VELORA_APP_API_HOST),
    // A preloaded screen is drawn in the first render, without suspending.
    OnboardingWelcomeScreen.preload(),
  ]);
}
