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

/** The first language in an `Accept-Language` header that has texts; English for all others. */
export function languageFor(acceptLanguage = ''): string {
  const wishes = acceptLanguage.split(',').map((wish) => wish.trim().slice(0, 2).toLowerCase());
  return wishes.find((wish) => languages.has(wish)) ?? 'en';
}

export const textsFor = (acceptLanguage?: string): Texts => languages.get(languageFor(acceptLanguage))!;
