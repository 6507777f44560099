import type { ReactNode } from 'react';

/** On phones the navigators already make covered screens unfocusable. */
export const InertWhenCovered = ({ children }: { children: ReactNode }) => children;
