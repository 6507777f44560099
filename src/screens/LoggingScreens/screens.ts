import { lazyScreen } from '../lazyScreen';
import { placeholderScreen } from '../PlaceholderScreen';

declare module '#/navigation/RouteParams' {
  interface RouteParams {
    TODAY_MOOD_SCREEN: { logData?: unknown[] };
  }
}

export const FeelingSelectionScreen = placeholderScreen('FeelingSelectionScreen');
export const LoggingMainScreen = lazyScreen(() => import('./LoggingMainScreen/LoggingMainScreen'));
export const NotePreviewScreen = placeholderScreen('NotePreviewScreen');
export const NoteScreen = placeholderScreen('NoteScreen');
export const TodayMoodScreen = placeholderScreen('TodayMoodScreen');
