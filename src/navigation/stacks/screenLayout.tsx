import { ToasterForm } from '@orlenta/lumetra';
import type { ReactNode } from 'react';

import { InertWhenCovered } from './InertWhenCovered';

/** The wrapper around the screens of every navigator. */
export const screenLayout = ({ children }: { children: ReactNode }) => (
  <InertWhenCovered>
    <ToasterForm>{children}</ToasterForm>
  </InertWhenCovered>
);
