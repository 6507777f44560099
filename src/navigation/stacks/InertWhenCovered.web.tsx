import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';

const STYLE = { display: 'contents' };

/** Keeps the Tab key out of a screen that another one covers. The navigators hide it from screen readers only. */
export const InertWhenCovered = ({ children }: { children: ReactNode }) => (
  <div inert={!useIsFocused()} style={STYLE}>
    {children}
  </div>
);
