export { MoodSummaryCard } from './MoodSummaryCard';
export { MoodImage } from './moods';
