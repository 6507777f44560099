import type { ReactNode } from 'react';

/** Phones turn `start` and `end` by themselves. */
export const LayoutDirection = ({ children }: { children?: ReactNode }) => children;
