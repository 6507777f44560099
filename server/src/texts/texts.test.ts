import { expect, it } from 'vitest';

import { runTestServer } from '../testing/testServer';
import { LANGUAGES, languageFor, type Texts, textsFor } from './texts';

const { call } = runTestServer();

const entriesOf = (texts: Texts) =>
  Object.entries(texts).flatMap(([group, rows]: [string, Record<string, string>]) =>
    Object.entries(rows).map(([key, text]) => [`${group}.${key}`, text] as const),
  );

/** Every key with the placeholders of its text. */
const shapeOf = (entries: (readonly [string, string])[]) =>
  Object.fromEntries(entries.map(([key, text]) => [key, text.match(/\{\d+\}/g)?.sort() ?? []]));

const english = new Map(entriesOf(textsFor('en')));

it.each(LANGUAGES.filter((language) => language !== 'en'))(
  '"%s" translates every English text',
  (language) => {
    const entries = entriesOf(textsFor(language));
    expect(shapeOf(entries)).toEqual(shapeOf([...english]));
    expect(entries.filter(([key, text]) => !text.trim() || text === english.get(key))).toEqual([]);
  },
);

it.each([
  ['pt-BR,pt;q=0.9,en;q=0.8', 'pt'],
  ['nl, DE;q=0.8', 'de'],
  ['nl', 'en'],
  ['"><script>', 'en'],
  [undefined, 'en'],
])('takes the language of "%s" to be "%s"', (header, language) => {
  expect(languageFor(header)).toBe(language);
});

it('reads only the start of a header with thousands of languages', () => {
  expect(languageFor(`${'nl,'.repeat(5000)}de`)).toBe('en');
});

it('names the invalid field in English only, and answers other languages with their own text', async () => {
  const refusalIn = async (language: string) => {
    const headers = { 'Accept-Language': language };
    return (await call('POST', '/api/v1/password/forgot', { body: {}, headers })).body.errorMessage;
  };
  expect(await refusalIn('en')).toContain('email');
  expect(await refusalIn('de')).toBe('In dieser Anfrage fehlt etwas, oder es ist ungültig.');
});
