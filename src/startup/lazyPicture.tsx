import { type ComponentType, lazy, Suspense } from 'react';

const Nothing = () => null;

/** A picture that the start does not wait for. Its place stays empty until it is there, or if it cannot be had. */
export function lazyPicture(load: () => Promise<{ default: ComponentType }>): ComponentType {
  const Picture = lazy(() => load().catch(() => ({ default: Nothing })));
  return () => (
    <Suspense fallback={null}>
      <Picture />
    </Suspense>
  );
}
