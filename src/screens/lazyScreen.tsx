import { type ComponentType, Suspense, use } from 'react';

import { ScreenBoundary } from './ScreenBoundary';
import { ScreenLoading } from './ScreenLoading';

// Each navigator hands its own navigation props to its screens.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type ScreenComponent = ComponentType<any>;
type ScreenModule = { default: ScreenComponent };

/** A screen whose code is fetched when it first shows, or earlier with `preload`. */
export function lazyScreen(load: () => Promise<ScreenModule>) {
  let loading: Promise<ScreenModule> | undefined;

  const fetchCode = () => (loading ??= load());
  /** Never while the screen is being drawn: it would ask for its code without end. */
  const forgetFailure = () => {
    loading = undefined;
  };

  function LoadedScreen(props: object) {
    const { default: Screen } = use(fetchCode());
    return <Screen {...props} />;
  }

  function LazyScreen(props: object) {
    return (
      <ScreenBoundary onRetry={forgetFailure}>
        <Suspense fallback={<ScreenLoading />}>
          <LoadedScreen {...props} />
        </Suspense>
      </ScreenBoundary>
    );
  }

  return Object.assign(LazyScreen, { preload: () => fetchCode().catch(forgetFailure) });
}
