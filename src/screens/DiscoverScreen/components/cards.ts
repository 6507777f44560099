import { EntityTypes, type QuizSummary } from '@orlenta/contract';

import type { DiscoverArticle, DiscoverCategory, DiscoverEntity } from '#/services/discover/queries';

const PRELOADED_ITEM_IMAGE_COUNT_FOR_HORIZONTAL_CATEGORY_DISPLAY = 3;

/** `key` is the same for as long as the card shows the same picture. */
export type Card = { key: string } & ({ article: DiscoverArticle } | { quiz: QuizSummary });

const isFilled = (value: unknown) => typeof value === 'string' && value !== '';

/** The articles and quizzes that have a picture. A link may have put anything in place of the list. */
export function cardsOf(entities: DiscoverEntity[] | null | undefined): Card[] {
  if (!Array.isArray(entities)) return [];
  return entities.flatMap((item): Card[] => {
    if (item?.entityType === EntityTypes.ARTICLE && item.entity && isFilled(item.entity.image))
      return [{ key: `${item.entity.id} ${item.entity.image}`, article: item.entity }];
    if (item?.entityType === EntityTypes.QUIZ && item.entity && isFilled(item.entity.listImageLink))
      return [{ key: `${item.entity.id} ${item.entity.listImageLink}`, quiz: item.entity }];
    return [];
  });
}

export const isSeeAllButtonActive = ({ entities }: DiscoverCategory): boolean =>
  !!entities?.length && entities.every(({ entityType }) => entityType !== EntityTypes.STORY);

/** Whether every category has enough pictures to be shown; `loadedKeys` are keys of cards. */
export const areFirstPicturesLoaded = (feed: DiscoverCategory[], loadedKeys: ReadonlySet<string>): boolean =>
  feed.every(({ entities }) => {
    const cards = cardsOf(entities);
    const needed = Math.min(cards.length, PRELOADED_ITEM_IMAGE_COUNT_FOR_HORIZONTAL_CATEGORY_DISPLAY);
    return cards.filter(({ key }) => loadedKeys.has(key)).length >= needed;
  });
