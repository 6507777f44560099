import { type ComponentType, lazy, Suspense } from 'react';

const Nothing = () => null;

/** A lazily loaded picture. Renders nothing while it loads, or if its download fails. */
export function lazyPicture(load: () => Promise<{ default: ComponentType }>): ComponentType {
  const Picture = lazy(() => load().catch(() => ({ default: Nothing })));
  return () => (
    <Suspense fallback={null}>
      <Picture />
    </Suspense>
  );
}
