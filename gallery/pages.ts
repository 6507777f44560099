import type { ComponentType } from 'react';

/** Every page of the gallery, loaded only when it is asked for. */
export const pages: Record<string, () => Promise<{ default: ComponentType }>> = {
  choices: () => import('./pages/Choices'),
  contents: () => import('./pages/Contents'),
  buttons: () => import('./pages/Buttons'),
  containers: () => import('./pages/Containers'),
  inputs: () => import('./pages/Inputs'),
  sheets: () => import('./pages/Sheets'),
  feedback: () => import('./pages/Feedback'),
  swipers: () => import('./pages/Swipers'),
  rulers: () => import('./pages/Rulers'),
  wheels: () => import('./pages/Wheels'),
  icons: () => import('./pages/Icons'),
  pictures: () => import('./pages/Pictures'),
  scenes: () => import('./pages/Scenes'),
  animations: () => import('./pages/Animations'),
  theme: () => import('./pages/Theme'),
  emoji: () => import('./pages/Emoji'),
  words: () => import('./pages/Words'),
  shell: () => import('./pages/Shell'),
};
