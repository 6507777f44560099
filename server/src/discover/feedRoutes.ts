import {
  type ArticleDetail,
  EntityTypes,
  type FeedCategory,
  type FeedEntity,
  type Habit,
  type QuizDetail,
} from '@orlenta/contract';
import Type from 'typebox';

import { habitTemplate } from '../content/presets';
import type { EndpointRoutes } from '../http/endpoints';
import { text } from '../http/fields';
import { languageFor } from '../texts/texts';
import { type Entry, found, inLanguage, library } from './library';

/** The feed in one language, without empty categories. */
function feedIn(language: string, baseUrl: string): FeedCategory[] {
  return library.categories.flatMap(({ id, name, color, symbolPath, title }) => {
    const cardsOf = (entries: Map<string, Entry<{ title: string }>>) =>
      [...entries.values()].flatMap(({ id, category, picturePath, text }) => {
        const title = text.get(language)?.title;
        return category === name && title ? [{ id, title, link: baseUrl + picturePath }] : [];
      });
    const entities: FeedEntity[] = [
      ...cardsOf(library.stories).map(({ id }) => ({
        entityType: EntityTypes.STORY as const,
        entity: { id },
      })),
      ...cardsOf(library.quizzes).map(({ link, ...card }) => ({
        entityType: EntityTypes.QUIZ as const,
        entity: { ...card, listImageLink: link },
      })),
      ...cardsOf(library.articles).map(({ link, ...card }) => ({
        entityType: EntityTypes.ARTICLE as const,
        entity: { ...card, headerImageLink: link },
      })),
    ];
    if (entities.length === 0) return [];
    const symbol = symbolPath && baseUrl + symbolPath;
    return [{ id, title: title.get(language), symbol, backgroundColor: color, entities }];
  });
}

export const feedRoutes: EndpointRoutes = async (app) => {
  const schema = { params: Type.Object({ id: text(100) }) };

  app.get('/api/v1/discover/feed', async (request) =>
    feedIn(languageFor(request.headers['accept-language']), app.publicUrl(request)),
  );

  app.get('/api/v1/article/:id', { schema }, async (request): Promise<ArticleDetail> => {
    const article = found(library.articles, request.params.id);
    const { language, text } = inLanguage(article.text, languageFor(request.headers['accept-language']));
    const baseUrl = app.publicUrl(request);
    return {
      id: article.id,
      title: text.title,
      titleEnglish: found(article.text, 'en').title,
      subTitle: text.subtitle,
      headerImageLink: baseUrl + article.picturePath,
      content: `<div lang="${language}" dir="auto">${text.html}</div>`,
      shareLink: `${baseUrl}/article/${language}/${article.id}`,
      minReadMinutes: article.readMinutes,
      // Noon is the same calendar day in nearly every time zone.
      publishedDate: `${article.published}T12:00:00.000Z`,
      routineId: article.routineId ?? null,
    };
  });

  app.get('/api/v1/quiz/:id', { schema }, async (request): Promise<QuizDetail> => {
    const quiz = found(library.quizzes, request.params.id);
    return {
      id: quiz.id,
      slug: quiz.id,
      title: inLanguage(quiz.text, languageFor(request.headers['accept-language'])).text.title,
      titleEnglish: found(quiz.text, 'en').title,
      listImageLink: app.publicUrl(request) + quiz.picturePath,
      recommendedRoutineId: quiz.routineId ?? null,
    };
  });

  app.get('/api/v1/routine/:id', { schema }, async ({ params, headers, account }): Promise<Habit[]> => {
    const { text: habits } = inLanguage(
      found(library.routines, params.id),
      languageFor(headers['accept-language']),
    );
    return habits.map(({ id, title, row }) => ({
      ...habitTemplate(id, title, row, account.timeZone),
      routineId: params.id,
    }));
  });
};
