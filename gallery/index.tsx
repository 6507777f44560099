import 'reflect-metadata';

import { registerRootComponent } from 'expo';
import { Suspense, lazy } from 'react';
import { container } from 'tsyringe';

import { RootProvider } from '#/startup/RootProvider';

import { pages } from './pages';

container.registerInstance('ILocalizationService', {
  getLanguage: () => 'en',
  localize: (key: string) => key,
  setLanguage() {},
  localizeNum: String,
});

/** Shows one page of the design system: `?page=controls`. */
const asked = new URLSearchParams(window.location.search).get('page') ?? '';
const Page = lazy(pages[asked] ?? pages.contents!);

registerRootComponent(() => (
  <RootProvider>
    <Suspense fallback={null}>
      <Page />
    </Suspense>
  </RootProvider>
));
