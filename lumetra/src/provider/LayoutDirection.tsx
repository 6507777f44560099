import type { ReactNode } from 'react';

/** Phones mirror `start` and `end` natively. */
export const LayoutDirection = ({ children }: { children?: ReactNode }) => children;
