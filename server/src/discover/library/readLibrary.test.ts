import { cpSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, dirname, join } from 'node:path';

import sharp from 'sharp';
import { expect, it, onTestFinished } from 'vitest';

import { LANGUAGES } from '../../texts/texts';
import { CONTENT_DIR, readLibrary } from './readLibrary';
import { embedPicture } from './storyPicture';
import type { Translated } from './types';

function libraryWith(files: Record<string, string>) {
  const root = mkdtempSync(join(tmpdir(), 'orlenta-content-'));
  onTestFinished(() => rmSync(root, { recursive: true }));
  cpSync(CONTENT_DIR, root, { recursive: true });
  for (const [file, text] of Object.entries(files)) {
    mkdirSync(dirname(join(root, file)), { recursive: true });
    writeFileSync(join(root, file), text);
  }
  return readLibrary(root);
}

it('has every text in every language', () => {
  const { categories, articles, quizzes, stories, routines, pageTexts } = readLibrary();
  const texts: (readonly [name: string, languages: Translated<unknown>])[] = [
    ...categories.map(({ name, title }) => [`category ${name}`, title] as const),
    ...[...articles].map(([id, { text }]) => [`article ${id}`, text] as const),
    ...[...quizzes].map(([id, { text }]) => [`quiz ${id}`, text] as const),
    ...[...stories].map(([id, { text }]) => [`story ${id}`, text] as const),
    ...[...routines].map(([id, habits]) => [`routine ${id}`, habits] as const),
    ['pageTexts.yaml', pageTexts],
  ];
  const missing = texts.flatMap(([name, languages]) =>
    LANGUAGES.filter((language) => !languages.has(language)).map((language) => `${name} lacks "${language}"`),
  );
  expect(missing).toEqual([]);
});

it.each(readdirSync(join(CONTENT_DIR, 'pictures')).filter((file) => /^\w.*\.svg$/.test(file)))(
  'has a picture that phones and the pages of stories can show: %s',
  async (file) => {
    const { group } = embedPicture(readFileSync(join(CONTENT_DIR, 'pictures', file), 'utf8'), 100);
    expect(group, 'Phones draw no text in pictures: convert it to paths').not.toMatch(
      /<(text|foreignObject)\b/,
    );
    // Fails with the reason when the file is no valid XML.
    await sharp(
      Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9">${group}</svg>`),
    ).stats();
  },
);

const translation = '---\ntitle: Neu\nsubtitle: Ganz neu\n---\nText';
const article = (head: string) =>
  `---\ntitle: New\nsubtitle: Brand new\npublished: 2030-01-01\n${head}\n---\n**Hi**`;
const withArticle = (head: string, more = {}) => ({
  'articles/new/en.md': article(head),
  'pictures/new.png': 'picture',
  ...more,
});

it('publishes an added article first, and a changed picture under a new address', () => {
  const [added] = libraryWith(withArticle('category: habits')).articles.values();
  expect(added?.text.get('en')?.html).toContain('<strong>Hi</strong>');
  const [changed] = libraryWith(
    withArticle('category: habits', { 'pictures/new.png': 'other' }),
  ).articles.values();
  expect(changed?.picturePath).not.toBe(added?.picturePath);
});

it("shows a quiz's result with its own picture, or else with that of the quiz", () => {
  const { picturePath, resultPicturePaths } = readLibrary().quizzes.get('morning-type')!;
  expect(resultPicturePaths).toEqual([
    picturePath,
    expect.stringContaining('/morning-type-result-2.'),
    expect.stringContaining('/morning-type-result-3.'),
  ]);
});

it("reads no editor's copy beside a file", () => {
  const old = 'An old text';
  const { articles, pictures } = libraryWith(
    withArticle('category: habits', {
      'articles/new/de.md': translation,
      ...Object.fromEntries(['de.md~', '#de.md#', '.de.md.swp'].map((name) => [`articles/new/${name}`, old])),
      'pictures/new.png~': old,
    }),
  );
  expect(articles.get('new')?.text.get('de')?.title).toBe('Neu');
  expect(String(pictures.find(basename(articles.get('new')!.picturePath))?.content())).toBe('picture');
});

it.each([
  ['a misspelt field', withArticle('category: habits\nrutine: focus'), 'articles/new/en.md'],
  ['an unknown category', withArticle('category: nowhere'), 'category "nowhere"'],
  ['no picture', { 'articles/new/en.md': article('category: habits') }, 'needs a picture'],
  ['no English text', { 'articles/new/de.md': translation }, 'articles/new/en.md: is missing'],
  ['an unknown language', withArticle('category: habits', { 'articles/new/xx.md': translation }), 'xx.md'],
  [
    'a translation whose routine is English only',
    withArticle('category: routines\nroutine: new', {
      'articles/new/de.md': translation,
      'routines/new.yaml': 'juggle: { title: { en: Juggle }, symbol: bed, colour: red }',
    }),
    'routine "new" does not exist in "de"',
  ],
  [
    'a habit that is no preset and has no title',
    { 'routines/new.yaml': 'juggle: {}' },
    '"juggle" is no preset',
  ],
  [
    'a time that does not exist',
    { 'routines/new.yaml': "walk: { at: '25:00' }" },
    'routines/new.yaml: /walk/at',
  ],
])('refuses %s', (_case, files, message) => {
  expect(() => libraryWith(files)).toThrow(message);
});
