import type { LogEntry } from '@orlenta/contract';

import { lazyScreen } from '../lazyScreen';

declare module '#/navigation/RouteParams' {
  interface RouteParams {
    TODAY_MOOD_SCREEN: {
      /** The reflection to edit, in groups. Without it the wizard loads the day selected in the week strip. */
      logData?: LogEntry[][];
    };
  }
}

export const LoggingMainScreen = lazyScreen(() => import('./LoggingMainScreen/LoggingMainScreen'));

const reflectionScreens = () => import('./ReflectionScreens');

export const FeelingSelectionScreen = lazyScreen(reflectionScreens, 'FeelingSelectionScreen');
export const NotePreviewScreen = lazyScreen(reflectionScreens, 'NotePreviewScreen');
export const NoteScreen = lazyScreen(reflectionScreens, 'NoteScreen');
export const TodayMoodScreen = lazyScreen(reflectionScreens, 'TodayMoodScreen');
