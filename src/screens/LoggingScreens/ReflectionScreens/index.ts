export { FeelingSelectionScreen } from './FeelingSelectionScreen';
export { NotePreviewScreen } from './NotePreviewScreen';
export { NoteScreen } from './NoteScreen';
export { TodayMoodScreen } from './TodayMoodScreen';
