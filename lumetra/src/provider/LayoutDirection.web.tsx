import { isRightToLeft } from '@orlenta/platform';
import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';

const direction = { dir: isRightToLeft ? 'rtl' : 'ltr' } as ViewProps;

/** In the browser `start` and `end` follow the nearest view with a `dir` prop. */
export const LayoutDirection = ({ children }: { children?: ReactNode }) => (
  <View {...direction} style={{ flex: 1 }}>
    {children}
  </View>
);
