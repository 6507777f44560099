import { LumetraLocalLocalizationSource } from '@orlenta/lumetra';
import { getDeviceLanguages, isFirstVisit, loadFonts } from '@orlenta/platform';

import { AppLocalizationFiles } from '#/localization/AppLocalizationFiles';
import { LocalLocalizationSource } from '#/localization/LocalLocalizationSource';

// Starts the downloads of the welcome screen while the rest of the entry bundle is still being evaluated.
// Failures are ignored here: the start asks for the same files again.
if (isFirstVisit()) {
  const language = getDeviceLanguages().find((tag) => Object.hasOwn(AppLocalizationFiles, tag)) ?? 'en';
  void Promise.allSettled([
    new LocalLocalizationSource().loadLanguage(language),
    new LumetraLocalLocalizationSource().loadLanguage(language),
    loadFonts(language),
    import('#/screens/OnboardingScreens/OnboardingWelcomeScreen/OnboardingWelcomeScreen'),
  ]);
}
