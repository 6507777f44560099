export { MoodSummaryCard } from './MoodSummaryCard';
export { MoodImage, moodNameTextKey } from './moods';
export { useMoodColors } from './useMoodColors';
