import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';

import type { ErrorCode } from '../http/RequestError';

export interface Texts {
  errors: Record<ErrorCode, string>;
  presetCategories: Record<string, string>;
  presets: Record<string, string>;
}

const read = (file: string): Partial<Texts> =>
  JSON.parse(readFileSync(join(import.meta.dirname, file), 'utf8'));

const english = read('en.json') as Texts;

const languages = new Map<string, Texts>(
  readdirSync(import.meta.dirname)
    .filter((file) => file.endsWith('.json'))
    .map((file) => {
      const { errors, presetCategories, presets } = read(file);
      return [
        basename(file, '.json'),
        {
          errors: { ...english.errors, ...errors },
          presetCategories: { ...english.presetCategories, ...presetCategories },
          presets: { ...english.presets, ...presets },
        },
      ];
    }),
);

/** The texts of the first language in an `Accept-Language` header that has some; English for all others. */
export function textsFor(acceptLanguage = ''): Texts {
  for (const wish of acceptLanguage.split(',')) {
    const texts = languages.get(wish.trim().slice(0, 2).toLowerCase());
    if (texts) return texts;
  }
  return english;
}
