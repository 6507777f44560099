import { RequestError } from '../../http/RequestError';
import { readLibrary } from './readLibrary';
import { LANGUAGES } from './schemas';
import type { Translated } from './types';

export type * from './types';

/** Read once, at start, so that a broken file stops the start instead of a reader. */
export const library = readLibrary();

/** The first language of an `Accept-Language` header that the app has; English without one. */
export const languageOf = (acceptLanguage = '') =>
  acceptLanguage
    .split(',')
    .map((wish) => wish.trim().slice(0, 2).toLowerCase())
    .find((language) => LANGUAGES.includes(language)) ?? 'en';

/** A link may lead to what doesn't exist in the reader's language; the whole of it is then shown in English. */
export function inLanguage<Text>(
  translated: Translated<Text>,
  wish: string,
): { language: string; text: Text } {
  const language = translated.has(wish) ? wish : 'en';
  return { language, text: found(translated, language) };
}

export function found<Item>(items: Map<string, Item>, id: string): Item {
  const item = items.get(id);
  if (item === undefined) throw new RequestError('NOT_FOUND');
  return item;
}
