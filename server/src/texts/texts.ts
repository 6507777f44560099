import { readdirSync, readFileSync } from 'node:fs';
import { basename, join } from 'node:path';

import type { ErrorCode } from '../http/RequestError';
import type english from './en.json';

export interface Texts {
  errors: Record<ErrorCode, string>;
  presetCategories: Record<string, string>;
  presets: Record<string, string>;
  passwordReset: typeof english.passwordReset;
  emailConfirmation: typeof english.emailConfirmation;
  terms: typeof english.terms;
  privacy: typeof english.privacy;
}

const read = (file: string) => JSON.parse(readFileSync(join(import.meta.dirname, file), 'utf8')) as Texts;

const languages = new Map(
  readdirSync(import.meta.dirname)
    .filter((file) => /^\w+\.json$/.test(file))
    .map((file) => [basename(file, '.json'), read(file)]),
);

export const LANGUAGES = [...languages.keys()];

/** Room for more languages than a browser sends. Splitting a header of 60 kB takes milliseconds, for each text. */
const MAX_HEADER_LENGTH = 200;

/** The first language in an `Accept-Language` header that has texts; English for all others. */
export function languageFor(acceptLanguage = ''): string {
  const tags = acceptLanguage
    .slice(0, MAX_HEADER_LENGTH)
    .split(',')
    .map((tag) => tag.trim().slice(0, 2).toLowerCase());
  return tags.find((tag) => languages.has(tag)) ?? 'en';
}

export const textsFor = (acceptLanguage?: string): Texts => languages.get(languageFor(acceptLanguage))!;
