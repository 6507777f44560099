import type { DiscoverEntity } from '#/services/discover/queries';

import { lazyScreen } from '../lazyScreen';

declare module '#/navigation/RouteParams' {
  interface RouteParams {
    DISCOVER: { articleIdToBeOpened?: string };
    DISCOVER_CATEGORY_DETAIL_LIST_SCREEN: { list?: DiscoverEntity[] | null; title?: string | null };
    ARTICLE_DETAIL: {
      id: string;
      fromScreen?: string;
      /** What the opener already shows, so that the screen need not wait for the article. */
      image?: string;
      title?: string;
      sharedElementId?: string;
    };
    QUIZ: { id: string };
    /** `fromScreen` and `fromEntry` are for analytics. */
    ROUTINE_SCREEN: { routineId: string; fromScreen?: string; fromEntry?: string };
  }
}

export const ArticleDetailScreen = lazyScreen(() => import('./article/ArticleDetailScreen'));
export const DiscoverCategoryDetailListScreen = lazyScreen(
  () => import('./category/DiscoverCategoryDetailListScreen'),
);
export const DiscoverScreen = lazyScreen(() => import('./feed/DiscoverScreen'));
export const QuizScreen = lazyScreen(() => import('./quiz/QuizWebViewScreen'));
export const RoutineScreen = lazyScreen(() => import('./routine/RoutineScreen'));
