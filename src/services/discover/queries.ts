import type { ArticleDetail, ArticleSummary, FeedCategory, FeedEntity, QuizDetail } from '@orlenta/contract';
import { Query } from '@orlenta/lumetra';

import type { QueryAnswer } from '../cqrs/QueryAnswer';

/** The id of the category that is drawn as the stories row. */
export const DISCOVER_CATEGORY_ID_FOR_INSIGHTS = 'INSIGHTS';

export enum SharedElementType {
  ExploreCreateRoutine = 'ExploreCreateRoutine',
  /** @public */
  ExploreQuiz = 'ExploreQuiz',
}

export const SharedElementIdGenerator = {
  generate: (type: SharedElementType, id: string) => `${type}-${id}`,
};

export interface DiscoverArticle extends Omit<ArticleSummary, 'headerImageLink'> {
  image?: string | null;
  /** Names the card's picture for its transition into the article. */
  sharedElementId?: string;
}

export type DiscoverEntity = FeedEntity<DiscoverArticle>;
export type DiscoverCategory = FeedCategory<DiscoverArticle>;

export class GetDiscoverListQuery extends Query<QueryAnswer<DiscoverCategory[]>> {
  readonly identifier = 'GetDiscoverListQuery';

  constructor(readonly useCache = true) {
    super();
  }
}

export class GetArticleDetailQuery extends Query<QueryAnswer<ArticleDetail>> {
  readonly identifier = 'GetArticleDetailQuery';

  constructor(readonly articleId: string) {
    super();
  }
}

export class GetQuizItemDetailQuery extends Query<QueryAnswer<QuizDetail>> {
  readonly identifier = 'GetQuizItemDetailQuery';

  constructor(readonly quizId: string) {
    super();
  }
}
