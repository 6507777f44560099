import type { ComponentType } from 'react';

/** Every page of the gallery, loaded only when it is asked for. */
export const pages: Record<string, () => Promise<{ default: ComponentType }>> = {
  choices: () => import('./pages/Choices'),
  contents: () => import('./pages/Contents'),
  buttons: () => import('./pages/Buttons'),
  inputs: () => import('./pages/Inputs'),
  sheets: () => import('./pages/Sheets'),
  theme: () => import('./pages/Theme'),
  emoji: () => import('./pages/Emoji'),
  words: () => import('./pages/Words'),
};
