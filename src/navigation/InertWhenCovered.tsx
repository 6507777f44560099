import type { ReactNode } from 'react';

/** On phones the navigators keep covered screens out of reach by themselves. */
export const InertWhenCovered = ({ children }: { children: ReactNode }) => children;
