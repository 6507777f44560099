import { blockBackButton } from '@orlenta/platform';
import { useLayoutEffect } from 'react';

import type { CoveredAppProps } from './CoveredApp';

const STYLE = { display: 'contents' };

export function CoveredApp({ isCovered, children }: CoveredAppProps) {
  // A layout effect runs before the browser takes the focus out of the inert element, and after it is usable again.
  useLayoutEffect(() => {
    if (!isCovered) return;
    const focused = document.activeElement as HTMLElement | null;
    const unblock = blockBackButton();
    return () => {
      unblock();
      focused?.focus({ preventScroll: true });
    };
  }, [isCovered]);
  return (
    <div inert={isCovered} style={STYLE}>
      {children}
    </div>
  );
}
