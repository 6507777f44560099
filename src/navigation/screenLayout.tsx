import type { ReactNode } from 'react';

import { InertWhenCovered } from './InertWhenCovered';

/** What every navigator puts around its screens. */
export const screenLayout = ({ children }: { children: ReactNode }) => (
  <InertWhenCovered>{children}</InertWhenCovered>
);
