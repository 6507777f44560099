import type { PresetRow } from '../../content/presets';
import type { Pictures } from './Pictures';
import type { PageText, QuizText } from './schemas';

/** From language tag to what exists in that language. */
export type Translated<Value> = Map<string, Value>;

export interface Category {
  id: string;
  name: string;
  color?: string;
  /** Paths, here and below, begin at the server's root. */
  symbolPath?: string;
  title: Translated<string>;
}

export interface Entry<Text> {
  id: string;
  category: string;
  /** A calendar day; the newest entry comes first. */
  published: string;
  picturePath: string;
  /** English always exists. */
  text: Translated<Text>;
}

export interface Article extends Entry<{ title: string; subtitle: string; html: string }> {
  readMinutes: number;
  routineId?: string;
}

export interface Quiz extends Entry<QuizText> {
  routineId?: string;
  /** One for each result. */
  resultPicturePaths: string[];
}

export interface Story extends Entry<{ title: string; pages: { picturePath: string; text: string }[] }> {
  tag: string;
}

/** It exists in the languages in which every one of its habits has a title. */
export type Routine = Translated<{ id: string; title: string; row: PresetRow }[]>;

export interface Library {
  categories: Category[];
  articles: Map<string, Article>;
  quizzes: Map<string, Quiz>;
  stories: Map<string, Story>;
  routines: Map<string, Routine>;
  pageTexts: Translated<PageText>;
  pictures: Pictures;
}
