import { expect, it } from 'vitest';

import type { DiscoverCategory, DiscoverEntity } from '#/services/discover/queries';

import { areFirstPicturesLoaded, cardsOf, isSeeAllButtonActive } from './cards';

const article = (id: string, image: unknown = `${id}.svg`) => ({
  entityType: 'article',
  entity: { id, image },
});
const quiz = { entityType: 'quiz', entity: { id: 'quiz', listImageLink: 'quiz.svg' } };
const story = { entityType: 'story', entity: { id: 'story' } };
const category = (entities: unknown[] | null) => ({ id: 'category', entities }) as DiscoverCategory;
const five = [...'abcde'].map((id) => article(id));

it.each([
  [[story, article('a', ''), article('b', 7), { entityType: 'article' }, null, quiz, article('c')], 2],
  ['a text from a link', 0],
  [['two', 'texts'], 0],
])('makes cards only of records with a picture', (entities, count) => {
  expect(cardsOf(entities as DiscoverEntity[])).toHaveLength(count);
});

it.each([
  [null, false],
  [[], false],
  [[quiz, story], false],
  [[quiz, article('a')], true],
])('offers "see all" for %j: %s', (entities, expected) => {
  expect(isSeeAllButtonActive(category(entities))).toBe(expected);
});

it.each([
  ['an empty feed', [], [], true],
  ['no card with a picture', [null, [story], [article('a', null)]], [], true],
  ['two of five', [five], five.slice(0, 2), false],
  ['any three of five', [five], five.slice(2), true],
  ['one category still waiting', [five, [quiz]], five, false],
  ['only pictures of an earlier feed', [[article('a', 'new.svg')]], five, false],
])('is ready with %s', (_case, feed, loaded, expected) => {
  const keys = new Set(cardsOf(loaded as DiscoverEntity[]).map(({ key }) => key));
  expect(areFirstPicturesLoaded(feed.map(category), keys)).toBe(expected);
});
