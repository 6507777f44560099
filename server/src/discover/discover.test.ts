import { get } from 'node:http';

import type { ArticleDetail, FeedCategory, Habit, QuizDetail } from '@orlenta/contract';
import { WALKTHROUGH_ROUTINES_CATEGORY_ID } from '@orlenta/contract';
import { expect, it } from 'vitest';

import { type Person, runTestServer } from '../testing/testServer';
import { LANGUAGES } from '../texts/texts';
import { library } from './library';

const { newPerson, urlOf } = runTestServer();

const read = async <Body>(person: Person, path: string, language = 'en') =>
  (await person.get<Body>(`/api/v1/${path}`, undefined, { 'Accept-Language': language })).body;

type Story = { id: string; thumbnail: string; isSeen: boolean; seenDate: string | null };
const storiesOf = (person: Person, language?: string) =>
  read<Story[]>(person, 'story/list?tag=general', language);

it.each(LANGUAGES.filter((language) => language !== 'en'))(
  'offers the tour four articles with routines, and a quiz, with no English among them in %s',
  async (language) => {
    const ada = await newPerson();
    const feed = await read<FeedCategory[]>(ada, 'discover/feed', language);
    const entities = feed.flatMap(({ entities }) => entities ?? []);
    const idsOf = (type: string) =>
      entities.filter((one) => one.entityType === type).map((one) => one.entity!.id);
    const tourEntities = feed.find(({ id }) => id === WALKTHROUGH_ROUTINES_CATEGORY_ID)?.entities ?? [];
    expect(tourEntities.length).toBeGreaterThanOrEqual(4);
    expect(idsOf('quiz')).not.toEqual([]);

    for (const id of idsOf('article')) {
      const article = await read<ArticleDetail>(ada, `article/${id}`, language);
      expect(article.title).not.toBe(article.titleEnglish);
      expect(article.shareLink).toContain(`/${language}/`);
      if (!tourEntities.some(({ entity }) => entity?.id === id)) continue;
      expect(article.routineId).not.toBeNull();
      const titles = async (tag: string) =>
        (await read<Habit[]>(ada, `routine/${article.routineId}`, tag)).map(({ title }) => title);
      expect(await titles(language)).not.toEqual(await titles('en'));
    }
    for (const id of idsOf('quiz')) {
      const quiz = await read<QuizDetail>(ada, `quiz/${id}`, language);
      expect(quiz.title).not.toBe(quiz.titleEnglish);
    }
  },
);

it.each([...library.routines.keys()])('accepts the routine %s back as new habits', async (routineId) => {
  const ada = await newPerson();
  const habits = await read<Habit[]>(ada, `routine/${routineId}`);
  const saved = await ada.post<Habit[]>(
    '/api/v1/habit',
    habits.map((habit) => ({ ...habit, id: null })),
  );
  expect(saved.status).toBe(200);
  expect(saved.body.map(({ presetId }) => presetId)).toEqual(habits.map(({ id }) => id));
});

it('serves shared pages and their pictures to somebody who is not signed in', async () => {
  const ada = await newPerson();
  const article = await read<ArticleDetail>(ada, 'article/gentle-morning', 'he');
  expect(await (await fetch(article.shareLink!)).text()).toMatch(
    new RegExp(`dir="rtl".*<h1>${article.title}`, 's'),
  );

  const pages = await read<{ image: string }[]>(ada, 'story/items/tiny-steps', 'ar');
  for (const link of [article.headerImageLink!, ...pages.map(({ image }) => image)]) {
    const picture = await fetch(link);
    expect(picture.headers.get('content-type')).toContain('image/svg+xml');
    expect(picture.headers.get('cache-control')).toContain('immutable');
    expect(await picture.text()).not.toMatch(/NaN|undefined/);
  }
});

it('sends fonts and styles whole, whatever ranges are asked for', async () => {
  const answer = await fetch(`${urlOf()}/content/assets/fonts.css`, { headers: { Range: 'bytes=0-0' } });
  expect([answer.status, answer.headers.get('accept-ranges')]).toEqual([200, null]);
});

it('writes the address that the request was sent to into its links', async () => {
  const ada = await newPerson();
  const { origin, port } = new URL((await storiesOf(ada))[0]!.thumbnail);
  const body = await new Promise<string>((resolve) => {
    const headers = { Host: `192.168.1.20:${port}`, Authorization: ada.Authorization };
    get(`${origin}/api/v1/quiz/morning-type`, { headers }, (answer) => answer.once('data', resolve));
  });
  expect(JSON.parse(body).listImageLink).toContain(`http://192.168.1.20:${port}/`);
});

it('lists stories in the language and with the tag of the request, and their pages with or without braces', async () => {
  const ada = await newPerson();
  expect(await storiesOf(ada, 'de')).toContainEqual(expect.objectContaining({ title: 'Fang winzig an' }));
  expect(await read(ada, 'story/list?tag=other')).toEqual([]);
  const pages = await read<unknown[]>(ada, 'story/items/{tiny-steps}');
  expect(pages).toHaveLength(3);
  expect(await read(ada, 'story/items/tiny-steps')).toEqual(pages);
});

it('remembers for each person which stories they saw, until they reset everything', async () => {
  const [ada, eve] = [await newPerson(), await newPerson()];
  const seenBy = async (person: Person) =>
    (await storiesOf(person)).filter(({ isSeen }) => isSeen).map(({ id, seenDate }) => [id, seenDate]);
  for (const seenDate of ['2026-05-01T09:30:00.000Z', '2026-05-09T10:00:00.000Z'])
    await ada.post('/api/v1/story/seen', { storyId: 'find-focus', seenDate });

  expect(await seenBy(ada)).toEqual([['find-focus', '2026-05-09T10:00:00.000Z']]);
  expect(await seenBy(eve)).toEqual([]);
  await ada.post('/api/v1/user/reset?dataType=all');
  expect(await seenBy(ada)).toEqual([]);
});

it.each([
  ['find-focus', 1500.5, 204],
  ['find-focus', 1e30, 204],
  ['find-focus', -1, 400],
  ['unknown', 1500, 404],
])('answers a view of %s lasting %d ms with %d', async (storyId, watchDuration, status) => {
  const view = { storyId, isWatchComplete: true, watchDuration, thumbStopDuration: 0 };
  expect((await (await newPerson()).post('/api/v1/story/analytic', view)).status).toBe(status);
});

it.each([
  ['/article/de/unknown', 'Diese Seite gibt es nicht'],
  ['/quiz/xx/unknown/overview', 'This page doesn’t exist'],
])('answers the dead link %s with a readable page', async (path, heading) => {
  const answer = await fetch(urlOf() + path);
  expect([answer.status, answer.headers.get('content-type')]).toEqual([404, 'text/html; charset=utf-8']);
  expect(await answer.text()).toContain(`<h1>${heading}</h1>`);
});
