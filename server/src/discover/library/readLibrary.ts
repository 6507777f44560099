import { join, parse } from 'node:path';

import { marked } from 'marked';

import { findPreset, RHYTHMS } from '../../content/presets';
import { LANGUAGES, textsFor } from '../../texts/texts';
import { ContentError, ContentFolder } from './ContentFolder';
import { Pictures } from './Pictures';
import * as Schemas from './schemas';
import { drawStoryPage, STORY_PAGE_LAYOUT } from './storyPage';
import type { Article, Category, Entry, Library, Quiz, Routine, Story, Translated } from './types';

export const CONTENT_DIR = join(import.meta.dirname, '../../../content');

const WORDS_PER_MINUTE = 200;

/** One entry for each file of a folder whose files are named by their language. */
function readTranslations<Text>(
  folder: ContentFolder,
  path: string,
  read: (file: string, language: string) => Text,
) {
  return new Map(
    folder.list(path).map((file) => {
      const language = parse(file).name;
      if (!LANGUAGES.includes(language))
        throw new ContentError(`${path}/${file}`, "is not named after one of the app's languages");
      return [language, read(`${path}/${file}`, language)];
    }),
  );
}

function readCategories(folder: ContentFolder, pictures: Pictures): Category[] {
  return folder.yaml('categories.yaml', Schemas.Categories).map(({ name, id = name, color, title }) => ({
    id,
    name,
    color,
    symbolPath: pictures.has(`category-${name}`) ? pictures.publish(`category-${name}`, name) : undefined,
    title: new Map(Object.entries(title)),
  }));
}

function readArticle(folder: ContentFolder, pictures: Pictures, id: string): Article {
  const path = `articles/${id}`;
  const english = folder.markdown(`${path}/en.md`, Schemas.EnglishArticleHead);
  return {
    id,
    category: english.head.category,
    published: english.head.published,
    routineId: english.head.routine,
    picturePath: pictures.publish(id, path),
    readMinutes: Math.ceil(english.body.split(/\s+/).length / WORDS_PER_MINUTE),
    text: readTranslations(folder, path, (file, language) => {
      const { head, body } = language === 'en' ? english : folder.markdown(file, Schemas.ArticleHead);
      return {
        title: head.title,
        subtitle: head.subtitle,
        // Rendered on request, because rendering all translations would slow the start.
        get html() {
          return marked.parse(body, { async: false });
        },
      };
    }),
  };
}

function readQuiz(folder: ContentFolder, pictures: Pictures, id: string): Quiz {
  const path = `quizzes/${id}`;
  const { category, published, routine, ...english } = folder.yaml(
    `${path}/en.yaml`,
    Schemas.EnglishQuizText,
  );
  const shapeOf = ({ questions, results }: Schemas.QuizText) =>
    String([results.length, ...questions.map(({ answers }) => answers.length)]);
  const text = readTranslations(folder, path, (file, language) => {
    const quiz = language === 'en' ? english : folder.yaml(file, Schemas.QuizText);
    if (shapeOf(quiz) === shapeOf(english)) return quiz;
    throw new ContentError(file, 'differs from en.yaml in the number of questions, answers or results');
  });
  const picturePath = pictures.publish(id, path);
  const resultPicturePaths = english.results.map((_result, index) => {
    const name = `${id}-result-${index + 1}`;
    return pictures.has(name) ? pictures.publish(name, path) : picturePath;
  });
  return { id, category, published, routineId: routine, picturePath, resultPicturePaths, text };
}

function readStory(folder: ContentFolder, pictures: Pictures, id: string): Story {
  const file = `stories/${id}.yaml`;
  const { category, tag, published, title, pages } = folder.yaml(file, Schemas.StoryFile);
  const pictureTexts = pages.map(({ picture }) => folder.bytes(`pictures/${picture}.svg`).toString());
  const pagesIn = (language: string) =>
    pages.map((page, index) => {
      const [heading, text] = [page.heading[language], page.text[language]];
      if (!heading || !text)
        throw new ContentError(file, `page ${index + 1} lacks its words in "${language}"`);
      const content = { language, picture: pictureTexts[index]!, heading, text };
      const name = `${id}-${language}-${index + 1}`;
      return {
        picturePath: pictures.publishDrawn(name, [content, STORY_PAGE_LAYOUT], () => drawStoryPage(content)),
        text: `${heading}\n${text}`,
      };
    });
  return {
    id,
    category,
    tag,
    published,
    picturePath: pictures.publish(pages[0]!.picture, file),
    text: new Map(
      Object.entries(title).map(([language, title]) => [language, { title, pages: pagesIn(language) }]),
    ),
  };
}

function readRoutine(folder: ContentFolder, id: string): Routine {
  const file = `routines/${id}.yaml`;
  const habits = Object.entries(folder.yaml(file, Schemas.Routine)).map(([id, { title, repeat, ...own }]) => {
    const preset = findPreset(id);
    const { symbol, colour, ...rest } = { ...preset, ...own, ...(repeat && { rhythm: RHYTHMS[repeat] }) };
    if (!symbol || !colour || !(preset || title?.en))
      throw new ContentError(
        file,
        `"${id}" is no preset, so it needs a symbol, a colour and an English title`,
      );
    const titleIn = (language: string) => title?.[language] ?? textsFor(language).presets[id];
    return { id, titleIn, row: { symbol, colour, ...rest } };
  });
  return new Map(
    LANGUAGES.filter((language) => habits.every(({ titleIn }) => titleIn(language))).map((language) => [
      language,
      habits.map(({ id, titleIn, row }) => ({ id, title: titleIn(language)!, row })),
    ]),
  );
}

/** An entry must never show up beside a heading or a routine in another language. */
function checkReferences(entry: Entry<unknown> & { routineId?: string }, { categories, routines }: Library) {
  const needs: [what: string, translated: Translated<unknown> | undefined][] = [
    [`category "${entry.category}"`, categories.find(({ name }) => name === entry.category)?.title],
  ];
  if (entry.routineId) needs.push([`routine "${entry.routineId}"`, routines.get(entry.routineId)]);
  for (const [what, translated] of needs)
    for (const language of entry.text.keys())
      if (!translated?.has(language))
        throw new ContentError(entry.id, `${what} does not exist in "${language}"`);
}

/** Reads and checks everything that is published; `docs/content.md` describes the files. */
export function readLibrary(root = CONTENT_DIR): Library {
  const folder = new ContentFolder(root);
  const pictures = new Pictures(folder);
  const idsIn = (path: string) => folder.list(path).map((file) => parse(file).name);
  const newestFirst = <Item extends Entry<unknown>>(
    path: string,
    read: (...args: Parameters<typeof readStory>) => Item,
  ) =>
    new Map(
      idsIn(path)
        .map((id) => read(folder, pictures, id))
        .sort((one, other) => other.published.localeCompare(one.published))
        .map((item) => [item.id, item]),
    );

  const library: Library = {
    categories: readCategories(folder, pictures),
    articles: newestFirst('articles', readArticle),
    quizzes: newestFirst('quizzes', readQuiz),
    stories: newestFirst('stories', readStory),
    routines: new Map(idsIn('routines').map((id) => [id, readRoutine(folder, id)])),
    pageTexts: new Map(Object.entries(folder.yaml('pageTexts.yaml', Schemas.PageTexts))),
    pictures,
  };
  for (const entries of [library.articles, library.quizzes, library.stories])
    for (const entry of entries.values()) checkReferences(entry, library);
  return library;
}
