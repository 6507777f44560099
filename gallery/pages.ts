import type { ComponentType } from 'react';

/** Every page of the gallery, loaded only when it is asked for. */
export const pages: Record<string, () => Promise<{ default: ComponentType }>> = {
  contents: () => import('./pages/Contents'),
  theme: () => import('./pages/Theme'),
};
