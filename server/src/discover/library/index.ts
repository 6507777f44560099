import { RequestError } from '../../http/RequestError';
import { readLibrary } from './readLibrary';
import type { Translated } from './types';

export type * from './types';

/** Read once at start-up, so that a broken file fails the start and not a request. */
export const library = readLibrary();

/** Falls back to English as a whole when a link leads to an entry that lacks the reader's language. */
export function inLanguage<Text>(
  translated: Translated<Text>,
  preferredLanguage: string,
): { language: string; text: Text } {
  const language = translated.has(preferredLanguage) ? preferredLanguage : 'en';
  return { language, text: found(translated, language) };
}

export function found<Item>(items: Map<string, Item>, id: string): Item {
  const item = items.get(id);
  if (item === undefined) throw new RequestError('NOT_FOUND');
  return item;
}
