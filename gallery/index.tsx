import 'reflect-metadata';

import { hideBootSplash, isRightToLeft, loadFonts } from '@orlenta/platform';
import { registerRootComponent } from 'expo';
import { Suspense, lazy } from 'react';

import { registerCrashlyticsServices } from '#/services/crashReports/register';
import { registerFormatters, registerLocalizationServices } from '#/services/localization/register';
import { registerRemoteConfigServices } from '#/services/remoteConfig/register';
import { registerScreenRecorder } from '#/services/screenRecorder/register';
import { resolveService } from '#/services/serviceLocator';
import { registerStorageServices } from '#/services/storage/register';
import { registerValidators } from '#/services/validator/register';
import { registerWalkthroughTutorialServices } from '#/services/walkthrough/register';
import { RootProvider } from '#/startup/RootProvider';

import { pages } from './pages';

registerStorageServices();
registerCrashlyticsServices();
registerRemoteConfigServices();
registerLocalizationServices();
registerFormatters();
registerScreenRecorder();
registerValidators();
registerWalkthroughTutorialServices();

// The language would otherwise turn the layout back to its own direction.
resolveService('IDeviceStorage').setItem('Language', { tag: isRightToLeft ? 'ar' : 'en' });

/** Shows one page of the design system: `?page=controls`. */
const asked = new URLSearchParams(window.location.search).get('page') ?? '';
const Page = lazy(async () => {
  const localization = resolveService('ILocalizationService');
  await Promise.all([localization.init(), loadFonts(localization.getLanguage())]);
  return (pages[asked] ?? pages.contents!)();
});

registerRootComponent(() => (
  <RootProvider>
    <Suspense fallback={null}>
      <Page />
    </Suspense>
  </RootProvider>
));

void hideBootSplash();
