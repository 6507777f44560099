import { placeholderScreen } from '../PlaceholderScreen';

export const ArticleDetailScreen = placeholderScreen('ArticleDetailScreen');
export const DiscoverCategoryDetailListScreen = placeholderScreen('DiscoverCategoryDetailListScreen');
export const DiscoverScreen = placeholderScreen('DiscoverScreen');
export const QuizScreen = placeholderScreen('QuizScreen');
export const RoutineScreen = placeholderScreen('RoutineScreen');
