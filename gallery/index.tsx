import 'reflect-metadata';

import { registerRootComponent } from 'expo';
import { Suspense, lazy } from 'react';

import { pages } from './pages';

/** Shows one page of the design system: `?page=controls`. */
const asked = new URLSearchParams(window.location.search).get('page') ?? '';
const Page = lazy(pages[asked] ?? pages.contents!);

registerRootComponent(() => (
  <Suspense fallback={null}>
    <Page />
  </Suspense>
));
