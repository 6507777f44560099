import type { IAsyncQueryExecutor } from '@orlenta/lumetra';

import { ErrorNames } from '#/constants/AppConstantsIndex';

import { AppApiQueryExecutor } from '../cqrs/AppApiQueryExecutor';
import type { GetArticleDetailQuery, GetQuizItemDetailQuery } from './queries';

export class GetArticleDetailQueryExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetArticleDetailQuery>
{
  readonly identifier = 'GetArticleDetailQuery';

  executeAsync({ articleId }: GetArticleDetailQuery) {
    return this.fetch(`/api/v1/article/${encodeURIComponent(articleId)}`, {
      message: 'GetArticleDetailQuery failed',
      tag: ErrorNames.GetArticleDetailQuery,
    });
  }
}

export class GetQuizItemDetailQueryExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetQuizItemDetailQuery>
{
  readonly identifier = 'GetQuizItemDetailQuery';

  executeAsync({ quizId }: GetQuizItemDetailQuery) {
    return this.fetch(`/api/v1/quiz/${encodeURIComponent(quizId)}`, {
      message: 'GetQuizItemDetailQuery failed',
      tag: 'GetQuizItemDetailQueryExecutor.execute',
    });
  }
}
